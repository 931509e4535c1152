#pragma once
#include "game/battle/hud/panels/BattleCounterPanel.h"

// Counts what grows: the points of an event, the damage of a raid. Delays are seconds at the normal game speed.
class BattleEventPointScreen : public BattleCounterPanel {
public:
  void SetPoint(int point);
  void AddPoint(int point, float delay);
  // 0 is shown at once.
  void UpdatePoint(int point, float delay);

private:
  void After(float delay, engine::Action action);
  FIELDS_ON(BattleCounterPanel)
};
