/*
 * Runs the exchange's filters and the button that leads on from the grid. The grid publishes its
 * number of picks in the shared data, and the button's label and state follow it. OpenConfirmation
 * then takes the cards themselves from the grid and hands them to the popup.
 */
#include "game/card/exchange/CardExchangeThumbnailPanel.h"

#include "engine/text/Label.h"
#include "game/card/exchange/CardExchangeConfirmPopup.h"
#include "game/card/exchange/CardExchangeData.h"
#include "game/card/exchange/CardExchangePopupScreen.h"
#include "game/card/exchange/CardExchangeThumbnailGridScroller.h"
#include "game/card/exchange/CardExchangeWindow.h"
#include "game/framework/Common.h"
#include "game/framework/popup/InfoPopUp.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/widgets/button/SimpleButton.h"

REGISTER(CardExchangeThumbnailPanel);

void CardExchangeThumbnailPanel::OnInitialization() {
  InitializeAllFilters(Define::PlayerPrefs::Sort::CardSortKind::CardExchange);
  _exchangeButton->Initialization();
  _exchangeButton->OnClickAsObservable().Subscribe(*this, [this] { OpenConfirmation(); });
  engine::As<CardExchangeWindow>(RootWindow)
      ->CardExchangeData()
      ->SelectingUserCardCount.Subscribe(*this, [this](int count) {
        _exchangeButtonText->SetText(std::to_string(count));
        // With nothing picked the label reads 0 and the button is off.
        _exchangeButton->SetInteractable(count > 0);
      });
}

void CardExchangeThumbnailPanel::OnShow() { _exchangeButton->Show(); }

void CardExchangeThumbnailPanel::OpenConfirmation() {
  CardRecords cards = engine::As<CardExchangeThumbnailGridScroller>(CardGrid)->GetMultipleSelectedCardList();
  if (cards.empty()) return Common::PopUp().Info("1個以上ドレスを選択してください。").Show();
  auto popUps = engine::As<CardExchangeWindow>(RootWindow)->CardExchangePopupScreen();
  // The cards go in before Show, so that the popup opens with the current picks.
  Common::PopUp().Custom(popUps->CardExchangeConfirmPopup).SetSelectedCards(std::move(cards)).Show();
}
