#pragma once
#include "game/battle/hud/panels/BattlePanelBase.h"

// The floor of the tower.
class BattleTowerInfoPanel : public BattlePanelBase {
public:
  // Such as "12階": its last character is set apart.
  void SetStageName(const std::string& stageName);

private:
  engine::Ref<engine::RichText> _textFloor, _textFloorLabel;
  FIELDS_ON(BattlePanelBase, _textFloor, _textFloorLabel)
};
