#pragma once
#include "game/battle/hud/panels/BattleCounterPanel.h"

// Counts down the turns that the allies have left.
class BattleRemainTurnPanel : public BattleCounterPanel {
public:
  int CurrentRemain = 0;

  void SetPoint(int point);
  // The number never rises.
  void SubRemain(int remain);
  FIELDS_ON(BattleCounterPanel)
};
