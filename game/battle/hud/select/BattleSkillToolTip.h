#pragma once
#include "game/battle/hud/select/BattleSkillSelectPanel.h"
#include "game/framework/tooltip/ToolTipBase.h"

// What a skill does, while the pointer rests on its button.
class BattleSkillToolTip : public ToolTipBase {
public:
  void SetData(const BattleSkillSelectPanel::SkillData& skillData);
  void ForceHide() { HideComponent(true); }
  FIELDS_ON(ToolTipBase)
};
