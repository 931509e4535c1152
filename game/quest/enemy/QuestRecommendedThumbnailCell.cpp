/*
 * Fills a thumbnail with a card from a proposed deck and opens that card's details on a tap.
 */
#include "game/quest/enemy/QuestRecommendedThumbnailCell.h"

#include "game/card/detail/CommonCardDetailPopup.h"
#include "game/card/grid/CardThumbnailCellData.h"
#include "game/framework/Common.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/net/records/Cards.h"
#include "game/widgets/button/ToggleButton.h"

REGISTER(QuestRecommendedThumbnailCell);

void QuestRecommendedThumbnailCell::OnInitialization() {
  CardThumbnailColumnCellBase::OnInitialization();
  Toggle->FreezeInteraction = true;  // there is nothing to choose
  // UserCardData is read at the tap, so this one subscription serves whatever card the cell shows
  // by then.
  Toggle->OnEnabledClickAsObservable().Subscribe(*this, [this] { Common::PopUp().Card(UserCardData, true).Show(); });
}

void QuestRecommendedThumbnailCell::SetData(int dataIndex, const CardRecord& card, bool hasCard) {
  Initialization();
  // ShowUnits passes an empty record for places past the end of the deck, which end here.
  if (card->CardId <= 0) return Hide();
  SetData(dataIndex, NewCardCellData({.UserCard = card}));
  _notGetObject->SetActive(!hasCard);
}
