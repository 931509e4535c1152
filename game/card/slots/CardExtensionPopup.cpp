/*
 * Supplies the offer and the purchase of more card slots to the common extension popup.
 */
#include "game/card/slots/CardExtensionPopup.h"

#include "game/framework/popup/CommonPopUpScreen.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/framework/popup/SelectPopUp.h"
#include "game/net/records/Cards.h"

REGISTER(CardExtensionPopup);

engine::Stream<CardExtensionPopup::Offer> CardExtensionPopup::RequestOffer() const {
  // The response type is specific to cards; Offer::Of brings it into the base's common form.
  return _api.GetMaxAmountExtendInfo().Select(&Offer::Of<CorvaneServer::CardGetMaxAmountExtendInfoResponse>);
}

ApiCall<> CardExtensionPopup::RequestExtension() const { return _api.MaxAmountExtend(); }

CardExtensionPopup& PopUpManager::CardExtension() { return SetLayer(CommonPopUp()->CardExtensionPopup); }
