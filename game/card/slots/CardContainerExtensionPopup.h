/*
 * Extension popup for the card container; the base runs the dialogue and this class supplies its
 * two requests.
 */
#pragma once
#include "game/card/slots/SlotExtensionPopupBase.h"
#include "game/card/storage/CardContainerApi.h"
#include "game/net/ApiCall.h"

class CardContainerExtensionPopup : public SlotExtensionPopupBase {
protected:
  engine::Stream<Offer> RequestOffer() const override;
  ApiCall<> RequestExtension() const override;

private:
  CardContainerApi _api;
  FIELDS_ON(SlotExtensionPopupBase)
};
