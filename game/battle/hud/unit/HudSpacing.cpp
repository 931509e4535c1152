/*
 * Goes through the rectangles in list order and lifts a later one clear of the earlier ones as
 * already lifted, so the first stays put.
 */
#include "game/battle/hud/unit/HudSpacing.h"

#include <algorithm>

std::vector<float> LiftsOf(const std::vector<engine::Rect>& areas) {
  constexpr float slope = 16;  // units beside the other at which it begins to rise
  std::vector<float> lifts;
  for (const engine::Rect& area : areas) {
    float lift = 0;
    for (size_t i = 0; i < lifts.size(); i++) {
      const engine::Rect& other = areas[i];
      float gap = std::max(area.X, other.X) - std::min(area.Right(), other.Right());
      float rise = other.Top() + lifts[i] - area.Y;
      bool isBelow = area.Top() <= other.Y + lifts[i];
      // A gap of 4 gives 1 - 4/16, three quarters of the rise. Overlap makes the gap negative, and
      // the cap keeps that at the full rise.
      if (gap < slope && !isBelow) lift = std::max(lift, rise * std::min(1 - gap / slope, 1.0f));
    }
    lifts.push_back(lift);
  }
  return lifts;
}
