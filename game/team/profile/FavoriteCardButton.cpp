/*
 * Draws one card as a small tappable tile and reports taps with the card it holds. SetData stores
 * the card, then fills the texts, icons and thumbnail from it.
 */
#include "game/team/profile/FavoriteCardButton.h"

#include "engine/text/TextGraphic.h"
#include "game/card/parts/CardText.h"
#include "game/core/define/DisplayName.h"
#include "game/net/records/Cards.h"
#include "game/net/records/Common.h"
#include "game/widgets/button/ToggleButton.h"
#include "game/widgets/picture/ImageLoader.h"

REGISTER(FavoriteCardButton);

void FavoriteCardButton::OnInitialization() {
  _toggleButton->Initialization();
  _toggleButton->Show();
}

engine::Stream<CardRecord> FavoriteCardButton::OnClickToggleButtonAsObservable() const {
  // The card is read at the tap, not at the subscription, so one subscription stays valid across
  // later SetData calls.
  return _toggleButton->OnClickAsObservable().Select([this] { return FavoriteCard; });
}

void FavoriteCardButton::SetData(const CardRecord& card) {
  FavoriteCard = card;
  _detaileObject->SetActive(card->CardId != 0);
  // A CardId of 0 means no card. The texts and thumbnail keep their former contents, and just
  // _detaileObject is switched off.
  if (card->CardId == 0) return;
  _cardNameText->SetText(card->Name);
  _rarityText->SetText(Define::DisplayName(card->Rarity));
  _currentLevelText->SetText(std::to_string(card->Lv->Lv));
  _maxLevelText->SetText(CardText::MaxLevel(card));
  _arousalIcon.SetArousalCount(card->ArousalCount);
  _lockIcon->SetActive(card->IsProtected);
  _thumbnail->Load(card->ThumbnailAssetName);
}
