#pragma once
#include "tools/characters/paint/Canvas.h"

namespace characters {

// Places run -1…1 over the front of a head, upwards.
struct DrawnFace {
  uint32_t Top, Bottom, Iris;
  std::vector<Vec2> Eyes;
  float EyeRadius;
  float MouthHeight;
  Vec2 Cheek;
};

// Open, happy, sleepy, starry and dizzy.
std::vector<content::Picture> PaintMoods(const DrawnFace& face);

}  // namespace characters
