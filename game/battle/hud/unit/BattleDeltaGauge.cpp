/*
 * Drives two bars so that a change shows on one at once and on the other after _delay. _current
 * decides between loss and gain, while _shown is where both bars are put when the total changes.
 * Without both bars the setters do nothing.
 */
#include "game/battle/hud/unit/BattleDeltaGauge.h"

#include "game/battle/flow/BattleUtility.h"
#include "game/widgets/gauge/SimpleGauge.h"

REGISTER(BattleDeltaGauge);

void BattleDeltaGauge::OnInitialization() { InitializationUis({_mainGauge, _deltaGauge}); }

void BattleDeltaGauge::OnShow() { ShowUis({_mainGauge, _deltaGauge}); }

BattleDeltaGauge& BattleDeltaGauge::SetInitialValue(int total, int current) {
  if (!Valid()) return *this;
  SetTotal(total);
  _shown = current;
  // _current stays as it was, so the next SetNext compares with its own last value, not with this
  // one.
  for (const auto& bar : {_mainGauge, _deltaGauge}) bar->SetNextValueWithAnimaiton(current);
  return *this;
}

BattleDeltaGauge& BattleDeltaGauge::SetTotal(int value) {
  if (!Valid() || _mainGauge->TotalValue.Value() == static_cast<float>(value)) return *this;
  for (const auto& bar : {_mainGauge, _deltaGauge}) {
    bar->TotalValue.Set(value);
    bar->StopAt(_shown);  // a new total alone would send it to its NextValue, which is not used here
  }
  return *this;
}

BattleDeltaGauge& BattleDeltaGauge::SetNext(int value) {
  if (!Valid() || value == _current) return *this;
  _mainGauge->Speed = _deltaGauge->Speed = BattleUtility::GameSpeed();
  // From 80 to 50 the main bar drops at once and the delta bar follows.
  bool isLoss = value < _current;
  _current = _shown = value;
  (isLoss ? _mainGauge : _deltaGauge)->StopAt(value);
  auto follow = [=, this] { (isLoss ? _deltaGauge : _mainGauge)->SetNextValueWithAnimaiton(value); };
  // A newer value cancels the waiting follow-up.
  _disposable.Dispose();
  _disposable = BattleUtility::DelayAction(_delay, follow, *this, true);
  return *this;
}
