/*
 * Plays a battle at 10 and at 144 frames a second, and checks that at a wave's end its rivals are
 * dead, and that the counter shows the sum of their drop points once the next wave begins.
 */
#include "game/battle/hud/BattleHudTest.h"
#include "game/battle/hud/panels/BattleCounterComponent.h"

namespace {

using BattlePaceTest = BattleHudTest;

TEST_F(BattlePaceTest, TheLastRivalOfAWaveFallsToTheEndAndHisTearCounts) {
  for (int rate : {10, 144}) {
    SCOPED_TRACE(std::to_string(rate) + " frames a second");
    Enter(R"(nymph {"Seed": 2, "RivalHp": 1})");
    Play("frames " + std::to_string(rate));
    Play("fight until WaveEnd");
    int points = 0;
    for (const auto& rival : query->GetRivalPawns()) {
      EXPECT_TRUE(rival->IsDead.Value());
      points += query->GetDropEventPoint(rival->UnitId);
    }
    Play("until WaveBegin");
    EXPECT_EQ(engine::FindFirst<BattleCounterComponent>()->Point(), points);
    Play("fight");
  }
}

}  // namespace
