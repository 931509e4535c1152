/*
 * Writes a skill's name, levels and description into the texts and loads its icon. The list of its
 * levels goes to the tooltip.
 */
#include "game/gacha/pickup/GachaSkillPanel.h"

#include "engine/text/TextGraphic.h"
#include "game/card/parts/CardText.h"
#include "game/core/GenericUtility.h"
#include "game/core/define/Card.h"
#include "game/framework/tooltip/CommonToolTip.h"
#include "game/net/records/Cards.h"
#include "game/widgets/picture/ImageLoader.h"

REGISTER(GachaSkillPanel);

void GachaSkillPanel::OnInitialization() { InitializationUis({_skillLevelInfoToolTip}); }

void GachaSkillPanel::SetSkill(const SkillRecord& skill) {
  _skillNameText->SetText(skill->Name);
  _skillLevelText->SetText(std::to_string(skill->Lv));
  _skillMaxLevelText->SetText(std::to_string(skill->MaxLv));
  _mainEffectText->SetText(GenericUtility::ConvertToNewline(skill->Description));
  _skillIconLoader->Load(skill->IconAssetName);
  // A layout may come without the tooltip. It is filled last, and nothing else in the panel
  // depends on it.
  if (_skillLevelInfoToolTip) {
    _skillLevelInfoToolTip->SetData(Define::Card::SkillLvToolTipHeader, CardText::ListSkillLevels(skill));
  }
}
