/*
 * Shows the selected card in the rich detail panel. A new SelectingCardId makes SelectCard look
 * the card up in the catalog answer and put the limit break count back to 0. Each change of that
 * count, from there or from a toggle, draws the card through SetCardData.
 */
#include "game/card/catalog/CardCatalogDetailPanel.h"

#include "game/card/catalog/CardCatalogController.h"
#include "game/card/catalog/CardCatalogData.h"
#include "game/card/detail/CardRichDetailPanel.h"
#include "game/card/parts/ArousalIcon.h"
#include "game/framework/window/WindowBase.h"
#include "game/net/records/Cards.h"
#include "game/widgets/button/ToggleButton.h"

REGISTER(CardCatalogDetailPanel);

void CardCatalogDetailPanel::OnInitialization() {
  SetParentAndRootAndInitializationUis(*this, {_cardRichDetailPanel});
  _cardRichDetailPanel->SetIsCatalog(true);
  _cardCatalogData = RootWindow->GetData<CardCatalogData>();
  SubscribeToggles();
  _cardCatalogData->SelectingCardId.Subscribe(*this, [this](int cardId) { SelectCard(cardId); });
  _cardCatalogData->SelectingArousalCount.Changes().Subscribe(*this, [this](int count) { SetCardData(count); });
  _cardCatalogData->IsUnlockedSelectingCard.Changes().Subscribe(*this, [this](bool hasCard) {
    _cardRichDetailPanel->SetUnlockedUi(hasCard);
    _cardRichDetailPanel->SetEnableDragRotation(hasCard);
  });
}

void CardCatalogDetailPanel::SubscribeToggles() {
  for (const ArousalToggle& stage : _arousalSelectToggles) {
    InitializationUis({stage.Toggle, stage.ArousalIcon});
    stage.ArousalIcon->Show();
    stage.ArousalIcon->SetArousalCount(stage.ArousalCount);
    // The lambda refers to the entry inside the vector, so _arousalSelectToggles must not grow or
    // be replaced after this.
    stage.Toggle->OnChangedSelectedAsObservable().Subscribe(
        *this, [this, &stage] { _cardCatalogData->SelectingArousalCount.Set(stage.ArousalCount); });
  }
}

void CardCatalogDetailPanel::OnShow() { _cardRichDetailPanel->Show(); }

void CardCatalogDetailPanel::OnClose() { _cardRichDetailPanel->Close(); }

void CardCatalogDetailPanel::SelectCard(int cardId) {
  const auto& entries = _cardCatalogData->CardGetCatalogResponse.Value()->Cards;
  auto entry = std::ranges::find(entries, cardId, [](const auto& listed) { return listed->Card->CardId; });
  // An id outside the catalog, such as the 0 of an empty grid, leaves the last card on show.
  if (entry == entries.end()) return;
  _baseCard = (*entry)->Card;
  // Forced, because the count is often 0 already and the new card must still be drawn. _baseCard
  // is set before it, since SetCardData reads it.
  _cardCatalogData->SelectingArousalCount.SetForced(0);
  for (const ArousalToggle& stage : _arousalSelectToggles)
    stage.Toggle->SetState(stage.ArousalCount == 0 ? ToggleButtonState::Selected : ToggleButtonState::Default);
}

void CardCatalogDetailPanel::SetCardData(int arousalCount) {
  // Drops a request for another stage that is still under way, so that its late answer cannot
  // cover the newer choice.
  _stageDisposable.Clear();
  if (!_baseCard.Has()) return;
  if (arousalCount == 0) return _cardRichDetailPanel->SetData(_baseCard);
  // Stage 0 came with the catalog; the others need a request. If that fails, SelectCard goes back
  // to stage 0 and its toggle.
  _stageDisposable.Subscribe(
      RootWindow->GetController<CardCatalogController>()->GetCardByArousal(_baseCard, arousalCount), *this,
      [this](const CardRecord& card) { _cardRichDetailPanel->SetData(card); },
      [this](std::exception_ptr) { SelectCard(_baseCard->CardId); });
}
