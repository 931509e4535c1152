#include "tools/characters/Painting.h"

#include <cstdio>
#include <functional>

#include "tools/characters/Face.h"

namespace characters {

namespace {

constexpr int RowHeight = 4, RowWidth = 16;  // a tint is read in the middle of its row

Vec3 Rgb(uint32_t color) { return Vec3(color >> 16 & 255, color >> 8 & 255, color & 255) / 255; }

void Set(content::Picture& picture, int x, int y, Vec3 color, float alpha) {
  auto share = [](float value) { return static_cast<uint8_t>(std::lround(std::clamp(value, 0.0f, 1.0f) * 255)); };
  uint8_t* pixel = picture.At(x, y);
  pixel[0] = share(color.x);
  pixel[1] = share(color.y);
  pixel[2] = share(color.z);
  pixel[3] = share(alpha);
}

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
      return plain(0xF6CE6B, {}, 0.75f);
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
    case Tint::White:
    case Tint::Glove:
    case Tint::Hair:
      break;
  }
  return plain(0xFFFFFF, {});
}

using Paint = std::function<void(Vec2 place, Vec3& color, float& alpha)>;

void Fill(content::Picture& picture, const FacePicture::Area& area, const Paint& paint) {
  for (int y = 0; y < area.Height; y++) {
    for (int x = 0; x < area.Width; x++) {
      Vec3 color{1, 1, 1};
      float alpha = 1;
      paint({x / (area.Width - 1.0f), y / (area.Height - 1.0f)}, color, alpha);
      Set(picture, area.X + x, area.Y + y, color, alpha);
    }
  }
}

Vec3 IrisColor(Vec2 at, const Colors& colors) {
  Vec3 eye = Rgb(colors.Eye), dark = Scale(eye, {0.46f, 0.38f, 0.56f}),
       low = Mix(Rgb(colors.EyeLow), Vec3(1, 1, 1), 0.18f);
  float radius = Length(at);
  Vec3 color = Mix(low, eye, Smooth(-0.75f, 0.05f, at.y));
  color = Mix(color, Mix(eye, dark, 0.62f), Smooth(0, 0.70f, at.y));
  float crescent =
      (1 - Smooth(0.74f, 0.80f, radius)) * Smooth(0.50f, 0.60f, Length(Vec2(at.x, (at.y - 0.16f) * 0.92f)));
  color = Mix(color, Mix(low, Vec3(1, 1, 1), 0.35f), crescent * (1 - Smooth(-0.5f, -0.15f, at.y)) * 0.8f);
  float pupil = Length(Vec2(at.x / 0.34f, (at.y - 0.07f) / 0.38f));
  color = Mix(color, dark * 0.72f, 1 - Smooth(0.92f, 1.08f, pupil));
  color = Mix(color, dark * 0.80f, Smooth(0.86f, 0.94f, radius));
  return color * Mix(1.0f, 0.74f, Smooth(0.42f, 0.72f, at.y));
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
    TintColor tint = ColorOf(static_cast<Tint>(y / RowHeight), {});
    for (int x = 0; x < RowWidth; x++) Set(picture, x, y, tint.Area, 1 - tint.Gloss);
  }
  return picture;
}

Vec2 PlaceInColors(Tint tint, float tip) {
  return {(0.5f + std::clamp(tip, 0.0f, 1.0f) * (RowWidth - 1)) / RowWidth,
          (static_cast<float>(tint) + 0.5f) / TintCount};
}

content::Picture PaintFace(const Colors& colors) {
  content::Picture picture(FacePicture::Size, FacePicture::Size);
  Fill(picture, FacePicture::Iris, [&](Vec2 place, Vec3& color, float&) {
    color = IrisColor({place.x * 2 - 1, 1 - place.y * 2}, colors);
  });
  Fill(picture, FacePicture::Mouth, [](Vec2 place, Vec3& color, float&) {
    float tongue = Length(Vec2((place.x * 2 - 1) / 0.72f, (place.y - 1.12f) / 0.58f));
    color = Mix(Vec3(0.93f, 0.47f, 0.50f), Rgb(0xA8344A), Smooth(0.94f, 1.02f, tongue));
  });
  Fill(picture, FacePicture::Blush, [](Vec2 place, Vec3& color, float& alpha) {
    color = Rgb(0xFF8E8E);
    alpha = 0.42f * Smooth(0, 1, 1 - Length(place * 2 - Vec2(1, 1)));
  });
  Fill(picture, FacePicture::White, [](Vec2 place, Vec3& color, float&) {
    color = Mix(Vec3(0.80f, 0.77f, 0.90f), Vec3(1, 1, 1), Smooth(0.16f, 0.40f, place.y));  // the upper lid's shadow
  });
  Vec3 hair = Rgb(colors.Hair), lash = Mix(Rgb(0x35202F), hair * 0.35f, 0.35f), lip = Rgb(0x9A4A4C);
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
  flat(FacePicture::Brow, Scale(hair, {0.62f, 0.52f, 0.60f}), 1);
  flat(FacePicture::Light, {1, 1, 1}, 1);
  return picture;
}

std::string ColorText(uint32_t color) {
  char text[8];
  std::snprintf(text, sizeof(text), "#%06x", color & 0xFFFFFF);
  return text;
}

std::string ShadeOfHair(const Colors& colors) {
  Vec3 hair = Rgb(colors.Hair);
  float warmth = hair.x - hair.z;
  Vec3 cool = Mix(Vec3(0.80f, 0.775f, 0.94f), Vec3(0.66f, 0.69f, 0.90f), Smooth(0, 0.35f, -warmth));
  Vec3 shade = Scale(hair, Mix(cool, Vec3(0.925f, 0.73f, 0.70f), Smooth(0.02f, 0.40f, warmth)));
  auto part = [](float value) { return static_cast<uint32_t>(std::lround(value * 255)); };
  return ColorText(part(shade.x) << 16 | part(shade.y) << 8 | part(shade.z));
}

}  // namespace characters
