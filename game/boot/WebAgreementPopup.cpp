/*
 * Adds a check box to the web popup. While it is ticked, confirming runs the caller's callback;
 * once it is unticked, confirming does the same as closing.
 */
#include "game/boot/WebAgreementPopup.h"

#include "game/widgets/button/ToggleButton.h"

REGISTER(WebAgreementPopup);

void WebAgreementPopup::OnInitialization() {
  WebPopup::OnInitialization();
  _checkToggle->Initialization();
  // The callbacks are read at the change of the box, so those that Popup has set by then count.
  _checkToggle->OnStateChangedAsObservable().Subscribe(
      *this, [this] { ConfirmCallBack = _checkToggle->IsSelected() ? _confirmedCallback : CloseCallBack; });
}

WebAgreementPopup& WebAgreementPopup::PopupWithHtml(const std::string& html, engine::Callback confirmedCallback,
                                                    engine::Callback canceledCallback, bool isUnscaledTime) {
  WebPopup::PopupWithHtml(html);
  return Popup(std::move(confirmedCallback), std::move(canceledCallback), isUnscaledTime);
}

WebAgreementPopup& WebAgreementPopup::Popup(engine::Callback callBack, engine::Callback canceledCallback,
                                            bool isUnscaledTime) {
  // The base gets only the cancelling callback; the confirming one is kept aside until the box is
  // ticked.
  WebPopup::Popup(std::move(canceledCallback), isUnscaledTime);
  _confirmedCallback = std::move(callBack);
  return *this;
}

WebAgreementPopup& WebAgreementPopup::SetHeader(const std::string& header) {
  WebPopup::SetHeader(header);
  return *this;
}
