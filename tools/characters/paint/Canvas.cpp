/*
 * Turns colours given as shares into the bytes of a picture and back, and measures distances for
 * drawing lines. Fill asks a brush for the ink of every pixel and stores it through Set, where
 * anything outside 0…1 is cut off; brushes may therefore overshoot.
 */
#include "tools/characters/paint/Canvas.h"

#include <cstdio>

namespace characters {

namespace {

uint8_t ByteOf(float share) { return static_cast<uint8_t>(std::lround(std::clamp(share, 0.0f, 1.0f) * 255)); }

}  // namespace

std::string ColorText(Vec3 color) {
  char text[8];
  std::snprintf(text, sizeof(text), "#%02x%02x%02x", ByteOf(color.x), ByteOf(color.y), ByteOf(color.z));
  return text;
}

void Set(content::Picture& picture, int x, int y, const Ink& ink) {
  uint8_t* pixel = picture.At(x, y);
  for (float share : {ink.Color.x, ink.Color.y, ink.Color.z, ink.Alpha}) *pixel++ = ByteOf(share);
}

Ink InkAt(const content::Picture& picture, Vec2 place) {
  // A share of exactly 1 would point one past the last pixel, and shares outside 0…1 read the
  // edge.
  auto index = [](float share, int size) { return std::clamp(static_cast<int>(share * size), 0, size - 1); };
  const uint8_t* pixel = picture.At(index(place.x, picture.Width), index(place.y, picture.Height));
  return {Vec3(pixel[0], pixel[1], pixel[2]) / 255, pixel[3] / 255.0f};
}

void Fill(content::Picture& picture, const Area& area, const Brush& brush) {
  // The last pixel gets a share of exactly 1. An area one pixel wide divides by 1 instead of 0 and
  // gets 0.
  const Vec2 step(1.0f / std::max(1, area.Width - 1), 1.0f / std::max(1, area.Height - 1));
  for (int y = 0; y < area.Height; y++) {
    for (int x = 0; x < area.Width; x++) Set(picture, area.X + x, area.Y + y, brush({x * step.x, y * step.y}));
  }
}

void Fill(content::Picture& picture, const Brush& brush) {
  Fill(picture, {0, 0, picture.Width, picture.Height}, brush);
}

float FromLine(Vec2 place, const std::vector<Vec2>& line) {
  float nearest = INFINITY;
  for (size_t i = 0; i + 1 < line.size(); i++) {
    Vec2 way = line[i + 1] - line[i];
    // Goes to the nearest point of the segment, its ends included. Squares are compared and the
    // root taken once; fewer than two points give infinity.
    Vec2 gap = place - line[i] - way * std::clamp(Dot(place - line[i], way) / Dot(way, way), 0.0f, 1.0f);
    nearest = std::min(nearest, Dot(gap, gap));
  }
  return std::sqrt(nearest);
}

std::vector<Vec2> Spiral(float radius) {
  constexpr int steps = 64;
  std::vector<Vec2> line;
  // 64 steps of 0.26 make about 2.6 turns, widening evenly from a twentieth of the radius.
  for (int i = 0; i <= steps; i++) {
    line.push_back(Vec2(std::cos(i * 0.26f), std::sin(i * 0.26f) * 1.08f) *
                   (radius * Mix(0.05f, 1.0f, 1.0f * i / steps)));
  }
  return line;
}

}  // namespace characters
