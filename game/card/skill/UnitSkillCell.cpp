/*
 * Binds a row to one skill, with its picture, texts, element, selection and tooltip.
 */
#include "game/card/skill/UnitSkillCell.h"

#include "engine/text/Label.h"
#include "game/card/parts/ElementIcon.h"
#include "game/card/skill/SkillDetailToolTip.h"
#include "game/net/records/Cards.h"
#include "game/widgets/button/ToggleButton.h"
#include "game/widgets/picture/ImageLoader.h"

REGISTER(UnitSkillCell);

void UnitSkillCell::SetData(const std::shared_ptr<UnitSkillCellData>& data) {
  if (!data) return;
  // The parts are initialised here on each call, before the lines below use them.
  ComponentUiBase::InitializationUis({Button, _thumbnail, _toolTip});
  UserSkillData = data->UserSkill;
  _thumbnail->Load(UserSkillData->IconAssetName);
  _skillNameText->SetText(UserSkillData->Name);
  _skillEffectText->SetText(UserSkillData->Description);
  _elementIcon->SetElement(UserSkillData->Element);
  // Set both ways, so that a row filled anew does not keep an old highlight.
  Button->SetState(data->IsSelected ? ToggleButtonState::Selected : ToggleButtonState::Default);
  _toolTip->Show();
  _toolTip->SetData(UserSkillData);
}
