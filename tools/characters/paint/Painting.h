#pragma once
#include "tools/characters/cast/Colors.h"
#include "tools/characters/paint/Canvas.h"
#include "tools/characters/shaping/Sculpture.h"

// The small pictures from which sculptures take their colours.
namespace characters {

// A row for each tint, from its colour to that of the hem; beside them white for hair, whose material colours it.
content::Picture PaintColors(const Colors& colors);
// Red skin, green costume, blue options; the more transparent, the more it shines.
content::Picture PaintMask();
// Only the stones.
content::Picture PaintGlow(const Colors& colors);
Vec2 PlaceInColors(Tint tint, float tip);

// One of those with a drawing beside it, and where a point reads that.
content::Picture WithDrawing(const content::Picture& colors, const content::Picture& drawing);
Vec2 PlaceBesideDrawing(const Point& point);
inline constexpr int DrawingSize = 240;

// What a colour set does to an area of the mask: times `Color`, plus `Brightness`, then turned by `Hue`.
struct Recoloring {
  Vec3 Color{1, 1, 1};
  float Hue = 0, Brightness = 0;
};
// Makes `to` of `from`, and of the colours near the one colours near the other.
Recoloring Recolor(Vec3 from, Vec3 to);

Vec3 ShadeOf(Vec3 color);

}  // namespace characters
