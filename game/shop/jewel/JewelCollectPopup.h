#pragma once
#include "game/framework/popup/PopUp.h"
#include "game/net/records/fwd.h"

// Tells that jewels were taken back after the store refunded a purchase. A locked account goes to the title after it.
class JewelCollectPopup : public PopUp {
public:
  using Collection = engine::Rec<CorvaneServer::CommonPaymentGoogleRepaymentCollectResponse>;

  // Any answer may bring it, also one during the boot or a change of windows, which would take the popup away unread.
  static void ShowWhenPossible(engine::Component& owner, const Collection& collection);

  void OnShow() override;
  void OnHide() override;
  JewelCollectPopup& SetData(const Collection& collection);

private:
  engine::Ref<engine::TextGraphic> _descriptionText;
  engine::Ref<engine::TextGraphic> _paymentJewelAmountText;
  engine::Ref<engine::TextGraphic> _needPaymentJewelAmountText;
  engine::Ref<engine::TextGraphic> _freeJewelAmountText;
  engine::Ref<engine::TextGraphic> _needFreeJewelAmountText;
  engine::Ref<engine::TextGraphic> _cautionText;
  bool _hasLocked = false;
  FIELDS_ON(PopUp, _descriptionText, _paymentJewelAmountText, _needPaymentJewelAmountText, _freeJewelAmountText,
            _needFreeJewelAmountText, _cautionText)
};
