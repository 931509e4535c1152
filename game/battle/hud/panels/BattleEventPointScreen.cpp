/*
 * Hands points to the counter, at once or after a delay.
 */
#include "game/battle/hud/panels/BattleEventPointScreen.h"

#include "game/battle/flow/BattleUtility.h"
#include "game/battle/hud/panels/BattleCounterComponent.h"

REGISTER(BattleEventPointScreen);

void BattleEventPointScreen::SetPoint(int point) { _counter->SetCounter(point); }

void BattleEventPointScreen::AddPoint(int point, float delay) {
  After(delay, [=, this] { _counter->AddPoint(point); });
}

void BattleEventPointScreen::UpdatePoint(int point, float delay) {
  if (point <= 0) return SetPoint(0);
  // The difference is taken when the delay ends, against the number shown by then.
  After(delay, [=, this] { _counter->UpdatePoint(point); });
}

void BattleEventPointScreen::After(float delay, engine::Action action) {
  // Without a delay the action runs before the call returns.
  if (delay <= 0) return action();
  BattleUtility::DelayAction(delay, std::move(action), *this, true);
}
