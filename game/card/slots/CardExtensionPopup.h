/*
 * Extension popup for card slots; the base runs the dialogue and this class supplies its two
 * requests.
 */
#pragma once
#include "game/card/core/CardApi.h"
#include "game/card/slots/SlotExtensionPopupBase.h"
#include "game/net/ApiCall.h"

class CardExtensionPopup : public SlotExtensionPopupBase {
protected:
  engine::Stream<Offer> RequestOffer() const override;
  ApiCall<> RequestExtension() const override;

private:
  CardApi _api;
  FIELDS_ON(SlotExtensionPopupBase)
};
