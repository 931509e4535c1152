#pragma once
#include "tools/characters/Character.h"
#include "tools/characters/Sculpture.h"
#include "tools/content/Picture.h"

namespace characters {

// A row for each tint, from its colour to that of the hem.
content::Picture PaintColors(const Colors& colors);
// Red skin, green costume, blue options; the more transparent, the more it shines.
content::Picture PaintMask();
Vec2 PlaceInColors(Tint tint, float tip);

content::Picture PaintFace(const Colors& colors);
// 0 squeezed shut, 1 dizzy spirals, 2 happy dots.
inline constexpr int ComicEyeCount = 3;
content::Picture PaintComicEyes(int index);
// Four frames of a loop, row by row from the top left.
content::Picture PaintTears();

// "#rrggbb" of the hair in shade.
std::string ShadeOfHair(const Colors& colors);
std::string ColorText(uint32_t color);

}  // namespace characters
