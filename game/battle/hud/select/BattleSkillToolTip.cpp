#include "game/battle/hud/select/BattleSkillToolTip.h"

#include "game/card/skill/SkillDetailToolTipComponent.h"

REGISTER(BattleSkillToolTip);

void BattleSkillToolTip::SetData(const BattleSkillSelectPanel::SkillData& skillData) {
  const BattleStatus::ActiveSkill& info = skillData.SkillInfo;
  auto data = std::make_shared<SkillDetailToolTipComponent::SkillDetailToolTipData>();
  data->IsBattle = true;
  data->SkillKind = info.SkillKind;
  data->SkillId = info.SkillId;
  data->Level = info.SkillLevel;
  data->Name = info.Name;
  data->RecastTurnCount = info.MaxRecastTurn;
  data->MainEffectComment = info.Description;
  SetToolTipData(data);
}
