/*
 * Checks the spacing on a crowd, on a pair of which one is new, and on a pair that passes
 * sideways. An overlap of up to half a unit is let through by Meet. The spacing runs a fixed
 * number of rounds, so a small rest may stay.
 */
#include "game/battle/hud/numbers/TextSpacing.h"

#include <gtest/gtest.h>

#include "engine/math/Numbers.h"

namespace {

using engine::Rect;

bool Meet(const Rect& one, const Rect& other) {
  constexpr float slack = 0.5f;
  const engine::Vec2 both = engine::Overlap(one, other).Size();
  return both.x > slack && both.y > slack;
}

TEST(TextSpacingTest, ACrowdFindsRoomBelowThePanel) {
  const Rect panel{100, 300, 100, 100};
  std::vector<FloatingArea> areas;
  // Six columns 35 apart hold two areas each at the same spot, touching the panel's lower edge at
  // 300.
  for (int i = 0; i < 12; i++) areas.push_back({Rect(35.0f * static_cast<float>(i % 6), 280, 80, 20)});
  KeepApart(areas, {panel});
  for (size_t i = 0; i < areas.size(); i++) {
    EXPECT_FALSE(Meet(areas[i].Area, panel)) << i;
    for (size_t j = 0; j < i; j++) EXPECT_FALSE(Meet(areas[i].Area, areas[j].Area)) << i << " and " << j;
  }
}

TEST(TextSpacingTest, OnlyTheNewOneGivesWay) {
  std::vector<FloatingArea> areas{{Rect(0, 0, 80, 20)}, {Rect(10, 4, 80, 20), true}};
  KeepApart(areas, {});
  EXPECT_EQ(areas[0].Area, Rect(0, 0, 80, 20));
  // The centres are 4 apart and need 20, so the new one rises by 16, from 4 to 20.
  EXPECT_EQ(areas[1].Area, Rect(10, 20, 80, 20));
}

TEST(TextSpacingTest, TwoThatPassEachOtherNeverJump) {
  constexpr float step = 2;  // units a frame
  std::vector<FloatingArea> areas{{Rect(0, 0, 80, 20)}, {Rect(200, 1, 80, 20)}};
  for (; areas[1].Area.Right() > -100; areas[1].Area.X -= step) {
    const float before = areas[1].Area.Y;
    KeepApart(areas, {});
    EXPECT_FALSE(Meet(areas[0].Area, areas[1].Area));
    // Two units sideways change the height that is due by 4, the slope being 2.
    EXPECT_LE(std::abs(areas[1].Area.Y - before), 2 * step);
  }
}

}  // namespace
