#pragma once
#include "tools/characters/paint/FacePainting.h"
#include "tools/characters/shaping/Sculpture.h"

namespace characters {

// The meshes of her face in the expression of that look, seen from the front.
content::Picture PaintBattleFace(const Person& person, Look look);
// Where a point of the head reads it.
Vec2 PlaceInBattleFace(const Point& point);

}  // namespace characters
