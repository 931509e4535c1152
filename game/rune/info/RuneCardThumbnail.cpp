/*
 * Shows a card from either of two sources: a whole card record, or the short form that a rune
 * carries of its wearer. _isWhole remembers which one was shown last, and a tap uses it to choose
 * how the details are opened.
 */
#include "game/rune/info/RuneCardThumbnail.h"

#include "game/card/detail/CommonCardDetailPopup.h"
#include "game/card/grid/CardThumbnailCellData.h"
#include "game/framework/Common.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/net/records/Cards.h"
#include "game/net/records/Runes.h"
#include "game/rune/RuneUtility.h"
#include "game/widgets/button/ToggleButton.h"

REGISTER(RuneCardThumbnail);

void RuneCardThumbnail::OnInitialization() {
  CardThumbnailColumnCellBase::OnInitialization();
  Toggle->FreezeInteraction = true;
  Toggle->OnClickAsObservable().Subscribe(*this, [this] { OpenDetail(); });
}

void RuneCardThumbnail::SetCard(const CardRecord& card) {
  SetData(0, NewCardCellData({.UserCard = card}));
  _isWhole = true;
}

void RuneCardThumbnail::SetWearerOf(const RuneRecord& rune) {
  const CorvaneServer::CardUserCardNoDetailResponse& wearer = *rune->EquippedCard;
  if (!RuneUtility::IsWorn(rune) || wearer.ThumbnailAssetName.empty()) return Hide();
  SetSummary(0, wearer);
  _isWhole = false;
}

void RuneCardThumbnail::OpenDetail() {
  if (_isWhole) return Common::PopUp().Card(UserCardData, false).Show();
  // A summary has too little for the detail popup, so the card is asked for by its id.
  Common::PopUp().CardByUserCardIdWithShow(UserCardData->UserCardId);
}
