/*
 * Paints the small pictures that colour a character. PaintColors and PaintMask share one layout, a
 * row for each tint, and PlaceInColors gives the place to read in both; ColorOf supplies the
 * values, so the two stay in step. PaintFace fills the areas of FacePicture, while the comic eyes
 * and tears are drawn from distances to shapes, measured on the face. The last two functions turn
 * colours into text.
 */
#include "tools/characters/Painting.h"

#include <cstdio>
#include <functional>

#include "tools/characters/Face.h"

namespace characters {

namespace {

constexpr int RowHeight = 4, RowWidth = 16;  // a tint is read in the middle of its row

Vec3 Rgb(uint32_t color) { return Vec3(color >> 16 & 255, color >> 8 & 255, color & 255) / 255; }

void Set(content::Picture& picture, int x, int y, Vec3 color, float alpha) {
  // Clamping is needed because some mixtures exceed 1: the blush multiplies red by 1.15, and a
  // byte could not hold the result.
  auto share = [](float value) { return static_cast<uint8_t>(std::lround(std::clamp(value, 0.0f, 1.0f) * 255)); };
  uint8_t* pixel = picture.At(x, y);
  pixel[0] = share(color.x);
  pixel[1] = share(color.y);
  pixel[2] = share(color.z);
  pixel[3] = share(alpha);
}

// The colour runs from Color to Tip along the row. Area names the mask channel the tint belongs
// to; an empty one belongs to none.
struct TintColor {
  uint32_t Color, Tip;
  Vec3 Area;
  float Gloss;
};

TintColor ColorOf(Tint tint, const Colors& colors) {
  const Vec3 skin{1, 0, 0}, costume{0, 1, 0}, option{0, 0, 1};
  auto plain = [](uint32_t color, Vec3 area, float gloss = 0) { return TintColor{color, color, area, gloss}; };
  switch (tint) {
    case Tint::Skin:
      return plain(colors.Skin, skin);
    case Tint::Dress:
      return {colors.Dress, colors.Hem, costume, 0};
    case Tint::Second:
      return plain(colors.Second, costume);
    case Tint::Trim:
      return plain(colors.Trim, costume);
    case Tint::Gold:
      return plain(colors.Metal, {}, 0.75f);
    case Tint::Stone:
      return plain(colors.Stone, option, 0.42f);
    case Tint::Tights:
      return plain(colors.Tights, costume);
    case Tint::Shoe:
      return plain(colors.Shoe, option);
    case Tint::Ribbon:
      return plain(colors.Ribbon, option, 0.20f);
    case Tint::Sole:
      return plain(0x4A3550, {});
    case Tint::Rod:
      return plain(0xFFF4E4, {}, 0.5f);
    case Tint::Flower:
      return plain(0xFFF3F6, {});
    case Tint::Coat:
      return plain(colors.Coat, costume);
    case Tint::Glove:
      return plain(colors.Glove, {});
    case Tint::White:
    case Tint::Hair:
      break;
  }
  // White and hair end here: plain white, outside the three areas and without gloss.
  return plain(0xFFFFFF, {});
}

using Paint = std::function<void(Vec2 place, Vec3& color, float& alpha)>;

void Fill(content::Picture& picture, const FacePicture::Area& area, const Paint& paint) {
  for (int y = 0; y < area.Height; y++) {
    for (int x = 0; x < area.Width; x++) {
      Vec3 color{1, 1, 1};
      float alpha = 1;
      // Places run from 0 to 1 with both edges included, so an area must be at least two pixels
      // wide and high. What the painter leaves alone stays white and opaque.
      paint({x / (area.Width - 1.0f), y / (area.Height - 1.0f)}, color, alpha);
      Set(picture, area.X + x, area.Y + y, color, alpha);
    }
  }
}

// Takes places from -1 to 1 with y upwards. The layers go from back to front: the gradient, the
// bright crescent, the pupil, the dark rim and last the shade at the top, which darkens all of
// them. Corners beyond the rim stay dark and opaque.
Vec3 IrisColor(Vec2 at, const Colors& colors) {
  Vec3 eye = Rgb(colors.Eye), dark = Scale(eye, {0.46f, 0.38f, 0.56f}),
       low = Mix(Rgb(colors.EyeLow), Vec3(1, 1, 1), 0.18f);
  float radius = Length(at);
  Vec3 color = Mix(low, eye, Smooth(-0.75f, 0.05f, at.y));
  color = Mix(color, Mix(eye, dark, 0.62f), Smooth(0, 0.70f, at.y));
  // Inside radius 0.74 but outside an ellipse set a little higher, which leaves a sickle; the
  // factor below keeps its lower part. At (0, -0.6) all three factors are 1.
  float crescent =
      (1 - Smooth(0.74f, 0.80f, radius)) * Smooth(0.50f, 0.60f, Length(Vec2(at.x, (at.y - 0.16f) * 0.92f)));
  color = Mix(color, Mix(low, Vec3(1, 1, 1), 0.35f), crescent * (1 - Smooth(-0.5f, -0.15f, at.y)) * 0.8f);
  float pupil = Length(Vec2(at.x / colors.Pupil.x, (at.y - 0.07f) / colors.Pupil.y));
  color = Mix(color, dark * 0.72f, 1 - Smooth(0.92f, 1.08f, pupil));
  color = Mix(color, dark * 0.80f, Smooth(0.86f, 0.94f, radius));
  return color * Mix(1.0f, 0.74f, Smooth(0.42f, 0.72f, at.y));
}

// Distances here are lengths on the face, negative inside a shape.
float Covered(float distance) { return Smooth(0.002f, -0.002f, distance); }

float FromLine(Vec2 place, const std::vector<Vec2>& line) {
  // The start value is also the answer for a line of fewer than two points. Equal neighbours in a
  // line would divide by zero.
  float nearest = 1;
  for (size_t i = 0; i + 1 < line.size(); i++) {
    Vec2 way = line[i + 1] - line[i];
    float t = std::clamp(Dot(place - line[i], way) / Dot(way, way), 0.0f, 1.0f);
    nearest = std::min(nearest, Length(place - line[i] - way * t));
  }
  return nearest;
}

std::vector<Vec2> Spiral() {
  std::vector<Vec2> line;
  // 64 steps of 0.26 make about 2.6 turns, while the radius grows from 0.006 to 0.118.
  // Neighbouring turns lie about 0.042 apart, so a stroke 0.019 wide leaves a gap.
  for (int i = 0; i <= 64; i++)
    line.push_back(Vec2(std::cos(i * 0.26f), std::sin(i * 0.26f) * 1.08f) * (0.006f + i * 0.00175f));
  return line;
}

// Wells up at the lower lid and runs down in drops; the phase 0…1 goes round.
float FromTears(Vec2 place, float phase) {
  float swell = 0.002f * std::sin(2 * Pi * phase);
  // The smallest distance joins the shapes into one; subtracting the swell makes the pool thicker
  // or thinner all round.
  float distance = std::min(FromLine(place, {{0.185f, -0.276f}, {0.235f, -0.277f}, {0.285f, -0.258f}}) - 0.012f,
                            Length(place - Vec2(0.303f, -0.246f)) - 0.029f) -
                   swell;
  for (float drop : {0.0f, 0.5f}) {
    // In one phase each drop covers half the way and arrives where the other began, so the loop
    // has no jump. A drop shrinks from t = 0.74 on, but its size stays above 0, as the division
    // below needs.
    float t = drop + phase / 2, size = 0.025f * std::min(1.0f, 3.2f * (1.05f - t));
    Vec2 way = place - Vec2(0.305f, Mix(-0.262f, -0.392f, t));
    // Above its middle a drop is stretched and narrowed, so its tip reaches size / 0.62, about 1.6
    // times its size.
    if (way.y > 0) way = {way.x * (1 + 0.5f * way.y / size), way.y * 0.62f};
    distance = std::min(distance, Length(way) - size);
  }
  return distance;
}

}  // namespace

content::Picture PaintColors(const Colors& colors) {
  content::Picture picture(RowWidth, RowHeight * TintCount);
  for (int y = 0; y < picture.Height; y++) {
    TintColor tint = ColorOf(static_cast<Tint>(y / RowHeight), colors);
    for (int x = 0; x < RowWidth; x++) {
      Set(picture, x, y, Mix(Rgb(tint.Color), Rgb(tint.Tip), x / (RowWidth - 1.0f)), 1);
    }
  }
  return picture;
}

content::Picture PaintMask() {
  content::Picture picture(RowWidth, RowHeight * TintCount);
  for (int y = 0; y < picture.Height; y++) {
    // Colours may be left empty, as only area and gloss are read. Gloss is stored inverted: 0.75
    // becomes an alpha of 0.25.
    TintColor tint = ColorOf(static_cast<Tint>(y / RowHeight), {});
    for (int x = 0; x < RowWidth; x++) Set(picture, x, y, tint.Area, 1 - tint.Gloss);
  }
  return picture;
}

Vec2 PlaceInColors(Tint tint, float tip) {
  // Aims at the middles of the first and last pixel, 0.5 / 16 and 15.5 / 16, and at the middle of
  // the tint's row, so that smooth sampling does not mix in a neighbouring tint.
  return {(0.5f + std::clamp(tip, 0.0f, 1.0f) * (RowWidth - 1)) / RowWidth,
          (static_cast<float>(tint) + 0.5f) / TintCount};
}

content::Picture PaintFace(const Colors& colors) {
  content::Picture picture(FacePicture::Size, FacePicture::Size);
  Fill(picture, FacePicture::Iris, [&](Vec2 place, Vec3& color, float&) {
    // Picture rows count downwards, so y is turned round for IrisColor.
    color = IrisColor({place.x * 2 - 1, 1 - place.y * 2}, colors);
  });
  Fill(picture, FacePicture::Mouth, [](Vec2 place, Vec3& color, float&) {
    // The tongue is an ellipse whose middle lies below the area; its top reaches y = 1.12 - 0.58 =
    // 0.54.
    float tongue = Length(Vec2((place.x * 2 - 1) / 0.72f, (place.y - 1.12f) / 0.58f));
    color = Mix(Vec3(0.93f, 0.47f, 0.50f), Rgb(0xA8344A), Smooth(0.94f, 1.02f, tongue));
  });
  Fill(picture, FacePicture::Blush, [&](Vec2 place, Vec3& color, float& alpha) {
    color = Scale(Mix(Rgb(colors.Skin), Vec3(1, 1, 1), 0.5f), {1.15f, 0.58f, 0.61f});
    alpha = 0.42f * Smooth(0, 1, 1 - Length(place * 2 - Vec2(1, 1)));
  });
  Fill(picture, FacePicture::White, [](Vec2 place, Vec3& color, float&) {
    color = Mix(Vec3(0.80f, 0.77f, 0.90f), Vec3(1, 1, 1), Smooth(0.16f, 0.40f, place.y));  // the upper lid's shadow
  });
  Vec3 hair = Rgb(colors.Hair), lash = Mix(Rgb(0x35202F), hair * 0.35f, 0.35f),
       lip = Scale(Rgb(colors.Skin), {0.604f, 0.318f, 0.345f});
  auto flat = [&](const FacePicture::Area& area, Vec3 color, float alpha) {
    Fill(picture, area, [&](Vec2, Vec3& c, float& a) {
      c = color;
      a = alpha;
    });
  };
  flat(FacePicture::Lash, lash, 1);
  flat(FacePicture::LowLash, lash, 0.85f);
  flat(FacePicture::Lip, lip, 1);
  flat(FacePicture::Crease, lip, 0.75f);
  flat(FacePicture::Nose, lip, 0.55f);
  // Brows darken with the skin: the factor falls from 1 to 0.6 as the green of the skin drops from
  // 0.9 to 0.55.
  flat(FacePicture::Brow, Scale(hair, {0.62f, 0.52f, 0.60f}) * Mix(0.6f, 1.0f, Smooth(0.55f, 0.9f, Rgb(colors.Skin).y)),
       1);
  flat(FacePicture::Mark, Rgb(colors.HairTip), 1);
  flat(FacePicture::Light, {1, 1, 1}, 1);
  return picture;
}

content::Picture PaintComicEyes(int index) {
  static const std::vector<Vec2> squeezed{{0.085f, 0.080f}, {-0.080f, -0.005f}, {0.090f, -0.075f}}, spiral = Spiral();
  content::Picture picture(256, 128);
  Fill(picture, {0, 0, picture.Width, picture.Height}, [&](Vec2 share, Vec3& color, float& alpha) {
    Vec2 place = ComicPatch.At(share);
    // Both eyes are painted in one pass; each pixel is measured from the middle of the eye on its
    // own side.
    float side = place.x < 0 ? -1 : 1;
    Vec2 eye = place - Vec2(EyeMiddle.x * side, EyeMiddle.y);
    color = Rgb(0x40283A);
    if (index == 0) {
      alpha = Covered(FromLine({eye.x * side, eye.y}, squeezed) - 0.017f);
    } else if (index == 1) {
      // Multiplying both coordinates turns the spiral by half a turn instead of mirroring it, so
      // both eyes wind the same way.
      alpha = Covered(FromLine(eye * side, spiral) - 0.0095f);
    } else {
      alpha = Covered(Length(Vec2(eye.x, eye.y * 0.74f)) - 0.054f);
      color = Mix(color, Vec3(1, 1, 1), Covered(Length(eye - Vec2(-0.017f, 0.030f)) - 0.018f));
    }
  });
  return picture;
}

content::Picture PaintTears() {
  constexpr int size = 64;
  content::Picture picture(2 * size, 2 * size);
  for (int frame = 0; frame < 4; frame++) {
    // The phases are 0, 0.25, 0.5 and 0.75. Phase 1 would look like phase 0 and is left out, as it
    // would hold the loop for a frame.
    Fill(picture, {frame % 2 * size, frame / 2 * size, size, size}, [&](Vec2 share, Vec3& color, float& alpha) {
      Vec2 place = TearsPatch.At(share);
      float distance = FromTears(place, frame / 4.0f);
      color = Mix(Rgb(0x58A8E8), Rgb(0xC4ECFF), Covered(distance + 0.005f));
      // The highlight is the same shape, moved up and to the left and shrunk by 0.016. The line
      // along the lid is thinner than that and gets none.
      color = Mix(color, Vec3(1, 1, 1), Covered(FromTears(place + Vec2(0.006f, -0.006f), frame / 4.0f) + 0.016f));
      alpha = 0.92f * Covered(distance);
    });
  }
  return picture;
}

std::string ColorText(uint32_t color) {
  // Room for the sign, six digits and the closing zero; the mask keeps the number to six digits.
  char text[8];
  std::snprintf(text, sizeof(text), "#%06x", color & 0xFFFFFF);
  return text;
}

std::string ShadeOfHair(const Colors& colors) {
  Vec3 hair = Rgb(colors.Hair);
  // Red minus blue decides the tone of the shade: at 0.02 or less it is cool, from 0.40 on warm.
  // White hair has 0 and becomes #ccc6f0.
  float warmth = hair.x - hair.z;
  Vec3 cool = Mix(Vec3(0.80f, 0.775f, 0.94f), Vec3(0.66f, 0.69f, 0.90f), Smooth(0, 0.35f, -warmth));
  Vec3 shade = Scale(hair, Mix(cool, Vec3(0.925f, 0.73f, 0.70f), Smooth(0.02f, 0.40f, warmth)));
  auto part = [](float value) { return static_cast<uint32_t>(std::lround(value * 255)); };
  // The factors are all below 1, so no part exceeds 255 and spills into the next one.
  return ColorText(part(shade.x) << 16 | part(shade.y) << 8 | part(shade.z));
}

}  // namespace characters
