/*
 * Shows a card's skills, parameters and art in the shared popup, and gives PopUpManager its ways
 * to open it. A caller with a record goes through Card, which sets the layer, the mode and the
 * data but leaves showing to the caller. The two WithShow methods start from an id instead: they
 * ask the card controller for the record and open the popup when it arrives.
 */
#include "game/card/detail/CommonCardDetailPopup.h"

#include "game/card/core/CardPopupController.h"
#include "game/card/detail/CardDetailParameterPanel.h"
#include "game/card/skill/SkillDetailPanel.h"
#include "game/framework/Common.h"
#include "game/framework/popup/CommonPopUpScreen.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/net/records/Cards.h"
#include "game/widgets/picture/ImageLoader.h"

REGISTER(CommonCardDetailPopup);

void CommonCardDetailPopup::OnInitialization() {
  SetParentAndRootAndInitializationUis(*this, {_skillDetailPanel, _cardParameterPanel});
}

void CommonCardDetailPopup::OnShow() { ShowUis({_skillDetailPanel, _cardParameterPanel}); }

CommonCardDetailPopup& CommonCardDetailPopup::SetData(const CardRecord& card) {
  _skillDetailPanel->SetSkillByCard(card);
  _cardParameterPanel->SetData(card);
  // An id of 0 loads no art and leaves the picture alone; an id of 1203 loads ui--card--art--1203.
  if (card->CardId != 0) _art->Load("ui--card--art--" + std::to_string(card->CardId));
  FinishedSetDataSubject.Next();
  return *this;
}

CommonCardDetailPopup& CommonCardDetailPopup::SetParameterSimple(bool isSimple) {
  _cardParameterPanel->SetParameterSimple(isSimple);
  _skillDetailPanel->SetParameterSimple(isSimple);
  return *this;
}

// The mode comes first: the panels are filled by it.
CommonCardDetailPopup& PopUpManager::Card(const CardRecord& cardData, bool isSimple) {
  return SetLayer(CommonPopUp()->CardPopup).SetParameterSimple(isSimple).SetData(cardData);
}

// The popup gets on the stack with its card, so that a failed call leaves no mask behind.
static CommonCardDetailPopup& ShowOnArrival(const engine::Stream<CardRecord>& card) {
  // Returned without waiting, so the caller may hold the popup before the card has come and
  // SetData has run.
  CommonCardDetailPopup& popup = *Common::PopUp().CommonPopUp()->CardPopup;
  card.Subscribe(popup, [](const CardRecord& arrived) { Common::PopUp().Card(arrived, false).Show(); });
  return popup;
}

CommonCardDetailPopup& PopUpManager::CardByCardIdWithShow(const std::string& moukoId) {
  return ShowOnArrival(CardPopupController()->GetCardByMouko(moukoId, 0, 1));
}

CommonCardDetailPopup& PopUpManager::CardByUserCardIdWithShow(int userCardId) {
  return ShowOnArrival(CardPopupController()->GetCardByUserCardId(userCardId));
}
