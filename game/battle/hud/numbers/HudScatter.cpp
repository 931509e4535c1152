/*
 * Picks a random place within the area for each number. The quadrant used least is taken, and
 * draws repeat until the height is far enough from earlier ones or the retries run out. Counts and
 * heights only grow.
 */
#include "game/battle/hud/numbers/HudScatter.h"

#include "engine/math/Random.h"

engine::Vec2 HudScatter::Next(const Rules& rules) {
  bool isFirst = _heights.empty();
  int quadrant =
      isFirst ? engine::Random::Int(0, 4) : static_cast<int>(std::ranges::min_element(_uses) - _uses.begin());
  auto draw = [&] {
    // With a ThresholdCenter of 0.4 this gives 0.1 to 0.5 of the range.
    auto share = [&] { return engine::Random::Float(rules.ThresholdCenter * 0.5f, 1) * 0.5f; };
    return engine::Vec2{rules.Range.x * share() * (quadrant % 2 == 0 ? 1 : -1),
                        rules.Range.y * share() * (quadrant < 2 ? 1 : -1)};
  };
  engine::Vec2 place = draw();
  for (int retry = 0; !isFirst && retry < rules.RetryCount && !IsFree(place.y, rules.ThresholdY); retry++)
    place = draw();
  _uses[quadrant]++;
  _heights.push_back(place.y);
  return place;
}

bool HudScatter::IsFree(float y, float threshold) const {
  auto isClear = [=](float other) { return std::abs(other - y) >= threshold; };
  return isClear(0) && std::ranges::all_of(_heights, isClear);
}
