/*
 * Copies a skill record into the data type that SkillDetailToolTipComponent::SetData looks for.
 */
#include "game/card/skill/SkillDetailToolTip.h"

#include "game/card/skill/SkillDetailToolTipComponent.h"
#include "game/net/records/Cards.h"

REGISTER(SkillDetailToolTip);

void SkillDetailToolTip::SetData(const SkillRecord& skill) {
  // Each call makes a new object; IsBattle is not filled and stays false.
  auto data = std::make_shared<SkillDetailToolTipComponent::SkillDetailToolTipData>();
  data->SkillKind = skill->SkillKind;
  data->SkillId = skill->SkillId;
  data->Level = skill->Lv;
  data->MaxLevel = skill->MaxLv;
  data->Name = skill->Name;
  data->MainEffectComment = skill->Description;
  data->RecastTurnCount = skill->RecastTurn;
  SetToolTipData(data);
}
