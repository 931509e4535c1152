/*
 * Keeps the count it was last told apart from the one shown, which lags while changes play.
 */
#include "game/battle/hud/panels/BattleRemainTurnPanel.h"

#include "game/battle/hud/panels/BattleCounterComponent.h"

REGISTER(BattleRemainTurnPanel);

void BattleRemainTurnPanel::SetPoint(int point) {
  CurrentRemain = std::max(point, 0);
  _counter->SetCounter(point);
}

void BattleRemainTurnPanel::SubRemain(int remain) {
  // From 100 to 9 this queues -91.
  if (remain < CurrentRemain) _counter->AddPoint(remain - std::exchange(CurrentRemain, remain));
}
