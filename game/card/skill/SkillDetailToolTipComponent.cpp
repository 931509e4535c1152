/*
 * Writes a skill's data into the tooltip's texts, then fits the height to the description.
 */
#include "game/card/skill/SkillDetailToolTipComponent.h"

#include "engine/text/TextGraphic.h"
#include "game/card/parts/CardText.h"
#include "game/core/GenericUtility.h"
#include "game/core/define/Card.h"

REGISTER(SkillDetailToolTipComponent);

SkillDetailToolTipComponent& SkillDetailToolTipComponent::SetData(const ToolTipDataBase* toolTipData) {
  // Null or data of another type leaves the tooltip as it was.
  auto* data = dynamic_cast<const SkillDetailToolTipData*>(toolTipData);
  if (!data) return *this;
  bool isArousal = data->SkillKind == CorvaneServer::SkillKind::Arousal;
  _skillNameText->SetText(data->Name);
  _skillMaxLevelContainer->SetActive(data->MaxLevel != 0);
  _skillLevelInfoText->SetText(CardText::LevelLabel(data->SkillKind));
  // An Arousal skill shows one level less, so Level 1 reads 0, and its maximum is ArousalMax.
  _skillLevelText->SetText(std::to_string(isArousal ? data->Level - 1 : data->Level));
  _skillMaxLevelText->SetText(std::to_string(isArousal ? Define::Card::ArousalMax : data->MaxLevel));
  _recastTurnCountText->SetText(data->RecastTurnCount != 0 ? std::to_string(data->RecastTurnCount) : "なし");
  _recastSuffixText->SetText(data->RecastTurnCount != 0 ? "ターン" : "");
  _mainEffectText->SetText(GenericUtility::ConvertToNewline(data->MainEffectComment));
  // The height of all but the description, measured before resizing: 200 with a text of 80 leaves
  // 120, and a preferred 140 then makes 260.
  float frame = RectTransform()->Rect().Height - _mainEffectText->RectTransform()->Rect().Height;
  RectTransform()->SetHeight(frame + _mainEffectText->PreferredHeight());
  return *this;
}
