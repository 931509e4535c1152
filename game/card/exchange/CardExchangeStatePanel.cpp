/*
 * Tells whether the shown card is picked, or which rule keeps it from being picked. The card comes
 * through SetData and the pick through IsCurrentCardSelected; each is stored and leads to
 * ShowState, so they may change in either order.
 */
#include "game/card/exchange/CardExchangeStatePanel.h"

#include "game/card/exchange/CardExchangeData.h"
#include "game/card/exchange/CardExchangeWindow.h"
#include "game/core/define/Card.h"
#include "game/net/records/Cards.h"

REGISTER(CardExchangeStatePanel);

void CardExchangeStatePanel::OnInitialization() {
  engine::As<CardExchangeWindow>(RootWindow)
      ->CardExchangeData()
      ->IsCurrentCardSelected.Subscribe(*this, [this](bool isPicked) {
        _isPicked = isPicked;
        ShowState();
      });
}

void CardExchangeStatePanel::SetData(const CardRecord& card) {
  _cardData = card;
  ShowState();
}

void CardExchangeStatePanel::ShowState() {
  // The same three conditions bar a card in the grid. Several can hold at once, and then each has
  // its text.
  bool isKept = _cardData->IsProtected || _cardData->InUnit || _cardData->InFavorite;
  _selectingIndication->SetActive(_isPicked && !isKept && Define::IsEmpty(_cardData->Rune));
  _alertIndication->SetActive(isKept);
  _protectionAlertText->SetActive(_cardData->IsProtected);
  _inUnitAlertText->SetActive(_cardData->InUnit);
  _favoriteAlertText->SetActive(_cardData->InFavorite);
}

void CardExchangeStatePanel::SetViewMode(bool is3D) {
  // Moves the panel sideways only; its y stays.
  RectTransform()->SetAnchoredPosition({is3D ? _defaultPosX : _view3dModePosX, RectTransform()->AnchoredPosition().y});
}
