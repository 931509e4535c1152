#pragma once
#include "game/framework/popup/PopUp.h"

// Warns of the month's spending. Its template is Prefab/shop/payment_alert_popup.
class PaymentAlertPopup : public PopUp {
public:
  using PopUp::Hide;
  void OnInitialization() override;
  void OnShow() override;
  // Every hide but that of its OK is a cancel.
  void Hide() override;

  // One of the two is called, once.
  PaymentAlertPopup& SetOkCallBack(engine::Callback callBack);
  PaymentAlertPopup& SetCancelCallBack(engine::Callback callBack);
  PaymentAlertPopup& SetUnscaledTime(bool isUnscaledTime);

private:
  void Leave(engine::Callback callBack);

  engine::Ref<SimpleButton> _okButton;
  engine::Ref<engine::TextGraphic> _alertText;
  engine::Callback _okCallBack;
  engine::Callback _cancelCallBack;
  FIELDS_ON(PopUp, _okButton, _alertText)
};
