#pragma once
#include <functional>
#include <string>

#include "tools/characters/shaping/Shaping.h"
#include "tools/content/Picture.h"

// Pictures are painted by a function of the place.
namespace characters {

struct Ink {
  Vec3 Color;  // 0…1
  float Alpha = 1;
};

// In pixels.
struct Area {
  int X, Y, Width, Height;
};

inline Vec3 Rgb(uint32_t color) { return Vec3(color >> 16 & 255, color >> 8 & 255, color & 255) / 255; }
// "#rrggbb"
std::string ColorText(Vec3 color);

void Set(content::Picture& picture, int x, int y, const Ink& ink);
// Of the nearest pixel; 0…1 from the top left.
Ink InkAt(const content::Picture& picture, Vec2 place);

using Brush = std::function<Ink(Vec2 place)>;  // 0…1 from the top left
void Fill(content::Picture& picture, const Area& area, const Brush& brush);
void Fill(content::Picture& picture, const Brush& brush);

float FromLine(Vec2 place, const std::vector<Vec2>& line);
std::vector<Vec2> Spiral(float radius);

}  // namespace characters
