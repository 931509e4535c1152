/*
 * Shows one skill with its level before and after. SetData and SetHeader both return the popup, so
 * a caller can chain them before showing it.
 */
#include "game/card/growth/skill/SkillLevelupResultPopup.h"

#include "engine/text/TextGraphic.h"
#include "game/card/parts/CardText.h"
#include "game/card/skill/SkillDetailToolTip.h"
#include "game/net/records/Cards.h"
#include "game/widgets/item/CommonFlash.h"
#include "game/widgets/picture/ImageLoader.h"

REGISTER(SkillLevelupResultPopup);

void SkillLevelupResultPopup::OnInitialization() { InitializationUis({_skillThumbnail, _skillDetailToolTip}); }

// Started here and not in SetData, so the flash runs when the popup is shown.
void SkillLevelupResultPopup::OnShow() { CommonFlash::PlayLarge(*this, _skillThumbnail->Transform()); }

SkillLevelupResultPopup& SkillLevelupResultPopup::SetData(const SkillRecord& resultSkill, int beforeSkillLevel) {
  _skillThumbnail->Load(resultSkill->IconAssetName);
  _skillDetailToolTip->SetData(resultSkill);
  _skillNameText->SetText(resultSkill->Name);
  _levelInfoText->SetText(CardText::LevelLabel(resultSkill->SkillKind));
  // Printed as given, while the new level goes through ShownLevel. The caller has to pass a number
  // on that same scale, or the two would not match.
  _beforeLevelText->SetText(std::to_string(beforeSkillLevel));
  _afterLevelText->SetText(std::to_string(CardText::ShownLevel(resultSkill)));
  return *this;
}

SkillLevelupResultPopup& SkillLevelupResultPopup::SetHeader(const std::string& header) {
  _headerText->SetText(header);
  return *this;
}
