/*
 * Pushes overlapping areas apart in height, over many rounds. Each round parts every pair and then
 * lowers what reaches into a panel, so the panels have the last word. The height that two areas
 * need shrinks with the gap between them sideways, which makes them slide rather than jump.
 */
#include "game/battle/hud/numbers/TextSpacing.h"

namespace {

// Each unit between two areas that stand beside each other spares them some units in height.
float Relief(const engine::Rect& one, const engine::Rect& other) {
  constexpr float slope = 2;
  return slope * std::max(std::max(one.X, other.X) - std::min(one.Right(), other.Right()), 0.0f);
}

void Part(FloatingArea& one, FloatingArea& other) {
  const float distance = one.Area.Center().y - other.Area.Center().y;
  // Two areas 20 high need 20 units between their centres, but only 10 when 5 units lie between
  // them sideways.
  const float due = (one.Area.Height + other.Area.Height) / 2 - Relief(one.Area, other.Area);
  const float lack = due - std::abs(distance);
  if (lack <= 0) return;
  // At equal heights the first one goes up.
  const float way = distance < 0 ? -lack : lack;
  const float share = one.IsNew == other.IsNew ? 0.5f : one.IsNew ? 1 : 0;
  one.Area.Y += way * share;
  other.Area.Y -= way * (1 - share);
}

}  // namespace

void PutUnder(const std::vector<engine::Rect>& panels, engine::Rect& area) {
  for (const engine::Rect& panel : panels) area.Y = std::min(area.Y, panel.Y + Relief(panel, area) - area.Height);
}

void KeepApart(std::vector<FloatingArea>& areas, const std::vector<engine::Rect>& panels) {
  constexpr int rounds = 60;  // whoever gives way may meet the next one
  for (int round = 0; round < rounds; round++) {
    for (size_t i = 0; i < areas.size(); i++) {
      for (size_t j = 0; j < i; j++) Part(areas[i], areas[j]);
    }
    for (FloatingArea& text : areas) PutUnder(panels, text.Area);
  }
}
