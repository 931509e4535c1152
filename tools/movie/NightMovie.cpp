/*
 * Draws a movie frame by frame over still pictures and hands each frame to a MovieWriter. The
 * background is laid first, then the halves of a front, then the lights and, with several shots, a
 * flash over everything. Each frame is worked out from its place in the movie alone, and the
 * background paints over the whole buffer, so nothing carries over from the frame before. The
 * colors of a front are multiplied by its alpha once at the start, which LayOver counts on.
 */
#include "tools/movie/NightMovie.h"

#include <algorithm>
#include <cmath>
#include <numbers>
#include <random>

#include "tools/movie/MovieWriter.h"

namespace content {
namespace {

constexpr int Width = 1138, Height = 640;
constexpr double Turn = 2 * std::numbers::pi;

// Floats up a whole number of times in the length of the movie, so that its end meets the beginning.
struct Light {
  double X, Y, Radius, Phase;
  int Rises, Blinks;
  bool IsGold;
};

// The seed is fixed, so every run gives the same lights. Dividing by 2^32 keeps the share below 1,
// so Rises is 1 or 2 and Blinks is 2 to 5.
std::vector<Light> MakeLights() {
  std::mt19937 random(7);
  auto any = [&](double from, double to) { return from + (to - from) * (random() / 4294967296.0); };
  std::vector<Light> lights(70);
  for (Light& light : lights) {
    light = {any(0, Width), any(0, 1), any(2, 9), any(0, Turn), int(any(1, 3)), int(any(2, 6)), any(0, 1) < 0.6};
  }
  return lights;
}

// With places between the pixels mixed, so that slow moves are smooth.
void CopyView(const Picture& picture, double left, double top, Picture& frame) {
  int x0 = static_cast<int>(left), y0 = static_cast<int>(top);
  int fx = static_cast<int>((left - x0) * 256), fy = static_cast<int>((top - y0) * 256);
  for (int y = 0; y < Height; y++) {
    const uint8_t *a = picture.At(x0, y0 + y), *b = picture.At(x0, y0 + y + 1);
    uint8_t* to = frame.At(0, y);
    for (int i = 0; i < 4 * Width; i++) {
      int upper = a[i] * (256 - fx) + a[i + 4] * fx, lower = b[i] * (256 - fx) + b[i + 4] * fx;
      to[i] = static_cast<uint8_t>((upper * (256 - fy) + lower * fy) >> 16);
    }
  }
}

void DrawLight(const Light& light, double part, Picture& frame) {
  // y grows downwards, so the height falls as part grows, and floor brings it round: 0.2 - 0.5
  // gives 0.7. The jump from top to bottom happens with the center 20 pixels outside the frame,
  // and the light fades over the last quarter of its way up.
  double height = light.Y - light.Rises * part, up = height - std::floor(height);
  double x = light.X + 14 * std::sin(Turn * light.Rises * part + light.Phase), y = up * (Height + 40) - 20;
  double strength = (0.45 + 0.35 * std::sin(Turn * light.Blinks * part + light.Phase)) * std::min(1.0, 4 * up);
  const double color[] = {light.IsGold ? 255.0 : 190.0, light.IsGold ? 225.0 : 170.0, light.IsGold ? 150.0 : 255.0};
  // At 2.5 radii the glow is down to exp(-12.5), too little to change a byte.
  int reach = static_cast<int>(2.5 * light.Radius);
  for (int py = std::max(0, int(y) - reach); py < std::min(Height, int(y) + reach); py++) {
    for (int px = std::max(0, int(x) - reach); px < std::min(Width, int(x) + reach); px++) {
      double distance = std::hypot(px - x, py - y) / light.Radius, glow = strength * std::exp(-2 * distance * distance);
      uint8_t* pixel = frame.At(px, py);
      for (int i = 0; i < 3; i++) pixel[i] = static_cast<uint8_t>(pixel[i] + (255 - pixel[i]) * glow * color[i] / 255);
    }
  }
}

void MultiplyByAlpha(Picture& picture) {
  for (size_t i = 0; i < picture.Data.size(); i++) {
    // i | 3 is the alpha of the same pixel: 5 gives 7.
    if (i % 4 != 3) picture.Data[i] = static_cast<uint8_t>(picture.Data[i] * picture.Data[i | 3] / 255);
  }
}

// The columns from `first` to `end`, which have moved that far to the right.
void LayOver(const Picture& front, int first, int end, double shift, Picture& frame) {
  // A shift of -10.25 becomes whole -11 and part 192: column x + 11 counts 64 parts and x + 10
  // counts 192. Starting one column later keeps the left neighbor within this half.
  int whole = static_cast<int>(std::floor(shift)), part = static_cast<int>((shift - whole) * 256);
  for (int y = 0; y < Height; y++) {
    for (int x = std::max(first + whole + 1, 0); x < std::min(end + whole, Width); x++) {
      const uint8_t *right = front.At(x - whole, y), *left = right - 4;
      int alpha = (right[3] * (256 - part) + left[3] * part) >> 8;
      if (alpha == 0) continue;
      uint8_t* to = frame.At(x, y);
      for (int i = 0; i < 3; i++) {
        int color = (right[i] * (256 - part) + left[i] * part) >> 8;
        to[i] = static_cast<uint8_t>(std::min(color + to[i] * (255 - alpha) / 255, 255));
      }
    }
  }
}

void Flash(double strength, Picture& frame) {
  constexpr int color[] = {255, 246, 222, 255};
  int share = static_cast<int>(256 * strength);
  for (size_t i = 0; i < frame.Data.size() && share > 0; i++) {
    frame.Data[i] = static_cast<uint8_t>(frame.Data[i] + (color[i % 4] - frame.Data[i]) * share / 256);
  }
}

// One of several shots: `time` and `length` in seconds, `side` is the way that the view walks, 1 or -1.
void DrawShot(const Shot& shot, double time, double length, int side, Picture& frame) {
  constexpr double arrival = 0.7, way = 460, drift = 16;
  // Cubed, so that the front comes in fast and settles: of 460 pixels, 57.5 are left at 0.35
  // seconds.
  double part = time / length, rest = std::pow(1 - std::min(time / arrival, 1.0), 3);
  // The 2 leaves room for the extra column and row that CopyView reads.
  double roomX = shot.Back.Width - Width - 2, roomY = shot.Back.Height - Height - 2;
  CopyView(shot.Back, roomX * (0.5 + side * 0.35 * (part - 0.5)), roomY * (0.6 - 0.2 * part), frame);
  if (shot.Front.Width == 0) return;
  double outward = way * rest + drift * (1 - part);
  LayOver(shot.Front, 0, Width / 2, -outward, frame);
  LayOver(shot.Front, Width / 2, Width, outward, frame);
}

double FlashAt(double time, double length) {
  constexpr double fading = 0.5, growing = 0.2;
  return 0.75 * std::max({0.0, 1 - time / fading, 1 - (length - time) / growing});
}

}  // namespace

void MakeNightMovie(std::vector<Shot> shots, double seconds, std::vector<float> sound, int soundRate,
                    const std::filesystem::path& file) {
  MovieWriter writer(file, Width, Height, std::move(sound), soundRate);
  std::vector<Light> lights = MakeLights();
  for (Shot& shot : shots) MultiplyByAlpha(shot.Front);
  // A short movie circles on a smaller path, so that the sky drifts as slowly.
  double sway = std::min(1.0, seconds / 60), length = seconds / static_cast<double>(shots.size());
  auto frames = static_cast<int>(seconds * MovieWriter::FrameRate);
  Picture frame(Width, Height);
  for (int i = 0; i < frames; i++) {
    // part stays below 1: the frame after the last would be the first again, so a single shot
    // repeats without a doubled frame.
    double part = double(i) / frames, time = std::fmod(part * seconds, length);
    if (shots.size() == 1) {
      const Picture& back = shots[0].Back;
      double x = 0.8 * sway * std::sin(Turn * part), y = 0.5 * sway * std::cos(Turn * part);
      CopyView(back, (back.Width - Width - 2) / 2.0 * (1 + x), (back.Height - Height - 2) / 2.0 * (1 + y), frame);
    } else {
      // Rounding could give the number after the last.
      size_t number = std::min(static_cast<size_t>(part * seconds / length), shots.size() - 1);
      DrawShot(shots[number], time, length, number % 2 ? -1 : 1, frame);
    }
    for (const Light& light : lights) DrawLight(light, part, frame);
    if (shots.size() > 1) Flash(FlashAt(time, length), frame);
    writer.Add(frame);
  }
  writer.Finish();
}

}  // namespace content
