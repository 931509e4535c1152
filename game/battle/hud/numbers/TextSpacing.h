#pragma once
#include <vector>

#include "engine/math/Vectors.h"

struct FloatingArea {
  engine::Rect Area;
  bool IsNew = false;  // nobody has seen it yet: it alone gives way
};

// Moves areas up and down until none covers another one, nor a panel at the upper edge of the screen. They do so little
// by little while they come near each other from the side, since the camera moves: nothing may jump.
void KeepApart(std::vector<FloatingArea>& areas, const std::vector<engine::Rect>& panels);
void PutUnder(const std::vector<engine::Rect>& panels, engine::Rect& area);
