#pragma once
#include "game/battle/hud/select/BattleSkillSelectPanel.h"
#include "game/framework/tooltip/ToolTipBase.h"

// What a skill does, while the pointer rests on its button. Under the mouse it leaves the targets' portraits
// in sight.
class BattleSkillToolTip : public ToolTipBase {
public:
  void SetData(const BattleSkillSelectPanel::SkillData& skillData);
  void ForceHide() { HideComponent(true); }
  void PlayShowAnimation() override;

private:
  void PlaceBeside(const engine::RectTransform& portraits);
  FIELDS_ON(ToolTipBase)
};
