/*
 * Warns that the month's spending would pass 100,000 and reports the answer through one of two
 * callbacks. Both OK and Hide end in Leave, which differs only in the callback it is given.
 */
#include "game/shop/payment/PaymentAlertPopup.h"

#include "engine/text/TextGraphic.h"
#include "game/core/define/Shop.h"
#include "game/widgets/button/SimpleButton.h"

REGISTER(PaymentAlertPopup);

void PaymentAlertPopup::OnInitialization() {
  _alertText->SetText(std::string("今月の使用額が100,000") + Define::Shop::MonetaryUnit +
                      "を超えます。\n購入を続けますか？");
  _okButton->Initialization();
  _okButton->OnClickAsObservable().Subscribe(*this, [this] { Leave(_okCallBack); });
}

void PaymentAlertPopup::OnShow() { _okButton->Show(); }

void PaymentAlertPopup::Hide() { Leave(_cancelCallBack); }

void PaymentAlertPopup::Leave(engine::Callback callBack) {
  // Emptied before the call, so a Hide from within the callback cannot report a second answer. The
  // parameter is a copy and survives this.
  _okCallBack = _cancelCallBack = engine::Callback();
  callBack();
  // Named with its class, since a plain Hide would come back here as a cancel.
  PopUp::Hide();
}

PaymentAlertPopup& PaymentAlertPopup::SetOkCallBack(engine::Callback callBack) {
  _okCallBack = std::move(callBack);
  return *this;
}

PaymentAlertPopup& PaymentAlertPopup::SetCancelCallBack(engine::Callback callBack) {
  _cancelCallBack = std::move(callBack);
  return *this;
}

PaymentAlertPopup& PaymentAlertPopup::SetUnscaledTime(bool isUnscaledTime) {
  IsUnscaledTime = isUnscaledTime;
  return *this;
}
