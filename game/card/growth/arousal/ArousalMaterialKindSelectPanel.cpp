/*
 * Offers the two ways to a limit break and opens the popup for the one chosen. SetBaseCard has to
 * come first, as both ways pass on the card it stored.
 */
#include "game/card/growth/arousal/ArousalMaterialKindSelectPanel.h"

#include "game/card/growth/CardPopupScreen.h"
#include "game/card/growth/arousal/ArousalMaterialCardSelectPopup.h"
#include "game/card/growth/arousal/ArousalMaterialItemSelectPopup.h"
#include "game/core/define/Card.h"
#include "game/framework/Common.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/net/records/Cards.h"
#include "game/widgets/button/SimpleButton.h"

REGISTER(ArousalMaterialKindSelectPanel);

void ArousalMaterialKindSelectPanel::OnInitialization() {
  InitializationUis({_cardButton, _itemButton});
  _cardButton->OnEnabledClickAsObservable().Subscribe(*this, [this] { OpenCards(); });
  _itemButton->OnEnabledClickAsObservable().Subscribe(*this, [this] { OpenItems(); });
}

void ArousalMaterialKindSelectPanel::SetBaseCard(const CardRecord& card) {
  _baseCardData = card;
  bool isMax = card->ArousalCount == Define::Card::ArousalMax;
  // At the maximum the notice takes the place of the buttons, which are hidden and disabled as
  // well.
  _alertText->SetActive(isMax);
  _cardButton->SetVisible(!isMax);
  _itemButton->SetVisible(!isMax);
  SetButtonsEnabled(!isMax);
}

// Changes only whether the buttons react, not whether they are seen.
void ArousalMaterialKindSelectPanel::SetButtonsEnabled(bool isEnabled) {
  _cardButton->SetInteractable(isEnabled);
  _itemButton->SetInteractable(isEnabled);
}

void ArousalMaterialKindSelectPanel::OpenCards() {
  Common::PopUp().Custom(CardPopupScreen::Of(*this).ArousalMaterialCardSelectPopup).SetBaseCard(_baseCardData).Show();
}

void ArousalMaterialKindSelectPanel::OpenItems() {
  auto& popup = Common::PopUp().Custom(CardPopupScreen::Of(*this).ArousalMaterialItemSelectPopup);
  // Set before Show, because the popup derives the limits of its steppers from it when it appears.
  popup.BaseCardArousalCount = _baseCardData->ArousalCount;
  popup.Show();
}
