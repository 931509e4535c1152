/*
 * Lays out small pictures with one row for each tint, and tells where in them a tint is read.
 * PaintColors, PaintMask and PaintGlow share the layout of PaintRows, so one place from
 * PlaceInColors fits all three. WithDrawing sets a drawing beside the colours, and
 * PlaceBesideDrawing is its matching lookup. Recolor and ShadeOf work on single colours.
 */
#include "tools/characters/paint/Painting.h"

namespace characters {

namespace {

constexpr int RowHeight = 4, RowWidth = 16;  // a tint is read in the middle of its row
// The four columns more are a white strip for hair, free along its whole height.
constexpr int Width = RowWidth + 4;

struct TintColor {
  uint32_t Color, Tip;
  Vec3 Area;
  float Gloss;
};

// The area says which channel of the mask a tint belongs to; an empty one belongs to none.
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
    case Tint::Legs:
      return {colors.Trousers, colors.Tights, option, 0};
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
    case Tint::Drawn:
      break;
  }
  return plain(0xFFFFFF, {});
}

// `paint` is given the tint and the way 0…1 to its hem.
content::Picture PaintRows(const std::function<Ink(Tint, float)>& paint) {
  content::Picture picture(Width, RowHeight * TintCount);
  for (int y = 0; y < picture.Height; y++) {
    for (int x = 0; x < Width; x++) {
      // In the hair strip the share runs past 1, which changes nothing because both ends of that
      // tint are the same.
      Set(picture, x, y, paint(x < RowWidth ? static_cast<Tint>(y / RowHeight) : Tint::Hair, x / (RowWidth - 1.0f)));
    }
  }
  return picture;
}

}  // namespace

content::Picture PaintColors(const Colors& colors) {
  return PaintRows([&](Tint tint, float tip) {
    const TintColor row = ColorOf(tint, colors);
    return Ink{Mix(Rgb(row.Color), Rgb(row.Tip), tip)};
  });
}

content::Picture PaintMask() {
  // Area and gloss do not depend on the colours, so empty ones will do. Alpha holds the roughness:
  // a gloss of 0.75 is stored as 0.25.
  return PaintRows([](Tint tint, float) { return Ink{ColorOf(tint, {}).Area, 1 - ColorOf(tint, {}).Gloss}; });
}

content::Picture PaintGlow(const Colors& colors) {
  return PaintRows([&](Tint tint, float) { return Ink{tint == Tint::Stone ? Rgb(colors.Stone) * 0.4f : Vec3()}; });
}

Vec2 PlaceInColors(Tint tint, float tip) {
  // Hair is read in the middle of its strip, at 18 / 20, and its tip runs down the picture instead
  // of across.
  if (tint == Tint::Hair) return {(Width - 2.0f) / Width, tip};
  // Tips 0 and 1 hit the middles of the first and sixteenth pixel, so a smooth reading never
  // reaches the strip.
  return {(0.5f + std::clamp(tip, 0.0f, 1.0f) * (RowWidth - 1)) / Width, (static_cast<float>(tint) + 0.5f) / TintCount};
}

content::Picture WithDrawing(const content::Picture& colors, const content::Picture& drawing) {
  content::Picture picture(Width + DrawingSize, DrawingSize);
  for (int y = 0; y < DrawingSize; y++) {
    // Rows are stretched by repeating the nearest one, four bytes to a pixel. The drawing itself
    // is copied as it is and must be DrawingSize on each side.
    std::copy_n(colors.At(0, y * colors.Height / DrawingSize), 4 * Width, picture.At(0, y));
    std::copy_n(drawing.At(0, y), 4 * DrawingSize, picture.At(Width, y));
  }
  return picture;
}

Vec2 PlaceBesideDrawing(const Point& point) {
  constexpr float all = Width + DrawingSize;
  if (point.Tint != Tint::Drawn) return Scale(PlaceInColors(point.Tint, point.Tip), {Width / all, 1});
  // One pixel is left out at either side, which keeps a smooth reading from catching the colours
  // next to it.
  return {(Width + 1 + point.Across.x * (DrawingSize - 2)) / all, point.Across.y};
}

Recoloring Recolor(Vec3 from, Vec3 to) {
  // Colours turn about the grey ones. A small turn is left to the factor.
  const Vec3 grey = Normalize(Vec3(1, 1, 1)), first = from - grey * Dot(from, grey);
  float hue = std::atan2(Dot(Cross(first, to), grey), Dot(first, to)) * engine::RadiansToDegrees;
  if (std::abs(hue) < 25) hue = 0;
  // The target is turned back first, so factor and addition are found in the old hue; they apply
  // before the turn.
  to = Quat::AxisAngle(grey, -hue) * to;
  // The addition takes the largest gain, so no factor exceeds 1. From 0.2, 0.4, 0.6 to 0.5, 0.6,
  // 0.7 it is 0.3, and the factors are 1, 0.75 and 0.67. Every channel of the old colour must be
  // above 0.
  const float added = std::max({0.0f, to.x - from.x, to.y - from.y, to.z - from.z});
  return {{(to.x - added) / from.x, (to.y - added) / from.y, (to.z - added) / from.z}, hue, added};
}

Vec3 ShadeOf(Vec3 color) {
  // Red over blue decides the shade: warm colours keep their red, while white, with a warmth of 0,
  // takes the first cool tone.
  float warmth = color.x - color.z;
  Vec3 cool = Mix(Vec3(0.80f, 0.775f, 0.94f), Vec3(0.66f, 0.69f, 0.90f), Smooth(0, 0.35f, -warmth));
  return Scale(color, Mix(cool, Vec3(0.925f, 0.73f, 0.70f), Smooth(0.02f, 0.40f, warmth)));
}

}  // namespace characters
