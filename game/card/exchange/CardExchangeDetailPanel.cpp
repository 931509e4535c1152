/*
 * Shows the card panel while the selected id is above 0 and the hint otherwise, so the grid's -1
 * for no card brings up the hint.
 */
#include "game/card/exchange/CardExchangeDetailPanel.h"

#include "game/card/core/CardHost.h"
#include "game/card/core/ICardListData.h"
#include "game/card/detail/CardRichDetailPanel.h"

REGISTER(CardExchangeDetailPanel);

void CardExchangeDetailPanel::OnInitialization() {
  SetParentAndRootAndInitializationUis(*this, {_cardRichDetailPanel});
  CardHost::ListData(RootWindow)->SelectingUserCardId.Subscribe(*this, [this](int userCardId) {
    _cardRichDetailPanel->SetVisible(userCardId > 0);
    _unselectInfoObject->SetActive(userCardId <= 0);
  });
}
