/*
 * Supplies the offer and the purchase of more card container space to the common extension popup.
 */
#include "game/card/slots/CardContainerExtensionPopup.h"

#include "game/framework/popup/CommonPopUpScreen.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/framework/popup/SelectPopUp.h"
#include "game/net/records/Cards.h"

REGISTER(CardContainerExtensionPopup);

engine::Stream<CardContainerExtensionPopup::Offer> CardContainerExtensionPopup::RequestOffer() const {
  // Offer::Of turns this response type into the common Offer, which is all the base works with.
  return _api.GetMaxAmountExtendInfo().Select(&Offer::Of<CorvaneServer::CardContainerGetMaxAmountExtendInfoResponse>);
}

ApiCall<> CardContainerExtensionPopup::RequestExtension() const { return _api.MaxAmountExtend(); }

// PopUpManager's accessor is defined here, beside the popup it returns.
CardContainerExtensionPopup& PopUpManager::CardContainerExtention() {
  return SetLayer(CommonPopUp()->CardContainerExtensionPopup);
}
