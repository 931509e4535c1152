/*
 * Draws the card of a limit break next to a preview of what it would become. SetData shows the
 * card alone and clears the estimate; one of the SetEstimatedParameter overloads then works out
 * the target count, and ShowEstimate turns it into ResultCard with the help of the rows in
 * ArousalData. SetData therefore has to come before each estimate, and ArousalData before both.
 */
#include "game/card/growth/arousal/ArousalPopupCardPanel.h"

#include "engine/text/TextGraphic.h"
#include "game/card/detail/CardDetailNamePanel.h"
#include "game/card/detail/CardSubStatusPanel.h"
#include "game/card/parts/ActiveText.h"
#include "game/card/parts/ArousalIcon.h"
#include "game/core/define/Card.h"
#include "game/net/records/Cards.h"
#include "game/net/records/Common.h"
#include "game/widgets/gauge/PointCounter.h"

REGISTER(ArousalPopupCardPanel);

CardRecord ArousalPopupCardPanel::GetBaseCard(const CardRecord& baseCard, const CardRecord& materialCard) {
  // A copy, because the edits below must not reach the base card.
  CardRecord merged = engine::DeepCopy(baseCard);
  SkillRecords& skills = merged.Edit().SkillList;
  // Skills are paired by position, up to the shorter list; further skills of the base card keep
  // their level. Levels 3 and 1 with a material of 2 and 5 become 3 and 5.
  for (size_t i = 0; i < std::min(skills.size(), materialCard->SkillList.size()); i++) {
    skills[i].Edit().Lv = std::max(skills[i]->Lv, materialCard->SkillList[i]->Lv);
  }
  merged.Edit().Lv.Edit().Lv = std::max(baseCard->Lv->Lv, materialCard->Lv->Lv);
  return merged;
}

void ArousalPopupCardPanel::OnInitialization() {
  InitializationUis({_afterLevelText, _cardNamePanel, _afterArousalIcon, _cardStatusPanel});
  _currentLevelTextCounter->Initialization();
}

engine::Ref<ArousalIcon> ArousalPopupCardPanel::AarousalIcon() const { return _cardStatusPanel->ArousalIcon(); }

void ArousalPopupCardPanel::SetData(const CardRecord& card) {
  // An absent card changes nothing, so the card and estimate shown before remain.
  if (!card.Has()) return;
  ResultCard = {};
  _cardNamePanel->SetData(card);
  _cardStatusPanel->SetData(card);
  // Ends a count that still runs before the new value is set.
  _currentLevelTextCounter->Skip();
  _currentLevelTextCounter->CountingValue.Set(card->Lv->MaxLv);
  _afterLevelText->SetDefaultText(std::to_string(card->Lv->MaxLv));
  _afterArousalIcon->SetArousalCount(card->ArousalCount);
  HideAfterComponents();
  _hintObject->SetActive(card->ArousalCount < Define::Card::ArousalMax);
}

int ArousalPopupCardPanel::SetEstimatedParameter(const CardRecord& baseCard, const CardRecord& materialCard) {
  // One step for the copy itself on top of those it has: a base of 1 with a copy of 2 gives 4.
  int target = baseCard->ArousalCount + materialCard->ArousalCount + 1;
  ShowEstimate(GetBaseCard(baseCard, materialCard), target);
  return target;
}

int ArousalPopupCardPanel::SetEstimatedParameter(const CardRecord& baseCard, int selectedAmount) {
  // One step for each piece: a base of 1 with 2 pieces gives 3.
  int target = baseCard->ArousalCount + selectedAmount;
  ShowEstimate(engine::DeepCopy(baseCard), target);
  return target;
}

void ArousalPopupCardPanel::ShowEstimate(CardRecord result, int targetArousalCount) {
  // The cap holds for the preview only; callers get the uncapped count.
  int target = std::min(targetArousalCount, Define::Card::ArousalMax);
  const auto& rows = ArousalData->ArousalCountInfoList;
  auto row = std::ranges::find(rows, target, [](const auto& entry) { return entry->ArousalCount; });
  // Without a row the highest level is unknown, so ResultCard stays absent and the preview hidden,
  // as SetData left them.
  if (row == rows.end()) return;
  // The record is edited in place, which is why both callers hand over a copy of their own.
  result.Edit().ArousalCount = target;
  result.Edit().Lv.Edit().MaxLv = (*row)->MaxLv;
  ResultCard = result;
  _afterLevelText->SetText(std::to_string(result->Lv->MaxLv));
  _afterArousalIcon->SetAfterArousalCount(target);
  _afterComponentsContainer->SetActive(true);
  _hintObject->SetActive(false);
}

void ArousalPopupCardPanel::HideAfterComponents() { _afterComponentsContainer->SetActive(false); }

void ArousalPopupCardPanel::CountUpLevelText(int from, int to) {
  constexpr float Seconds = 0.5f;
  _currentLevelTextCounter->Text()->SetColor(_activeTextColor);
  _currentLevelTextCounter->StartCount(from, to, Seconds);
  // Runs as long as the count, so the colour returns when the number has arrived.
  engine::Timer(Seconds).Subscribe(*this, [this] { _currentLevelTextCounter->Text()->SetColor(_defaultTextColor); });
}
