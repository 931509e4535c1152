#include "game/boot/WebAgreementPopup.h"

#include "engine/text/RichText.h"
#include "game/services/WebView.h"
#include "game/widgets/SimpleButton.h"
#include "game/widgets/ToggleButton.h"

REGISTER(WebAgreementPopup);

void WebAgreementPopup::OnInitialization() {
  constexpr int interval = 100;  // milliseconds
  _webView->SetParentAndRoot(*this);
  _webView->Initialization();
  _checkToggle->Initialization();
  _confirmButton->Initialization();
  OnCancelAsObservable().Subscribe(*this, [this] { Leave(_canceledCallback); });
  _confirmButton->OnEnabledClickAsObservable(interval).Subscribe(
      *this, [this] { Leave(_checkToggle->IsSelected() ? _confirmedCallback : _canceledCallback); });
}

void WebAgreementPopup::Leave(const engine::Callback& callback) {
  _webView->Hide();
  Hide(callback);
}

void WebAgreementPopup::OnShow() {
  _webView->Show();
  _checkToggle->Show();
  _confirmButton->Show();
}

void WebAgreementPopup::OnHide() {
  _webView->Hide();
  Close();
}

void WebAgreementPopup::OnClose() { _webView->Hide(); }

WebAgreementPopup& WebAgreementPopup::PopupWithHtml(const std::string& html, engine::Callback confirmedCallback,
                                                    engine::Callback canceledCallback, bool isUnscaledTime) {
  FinishedShowAnimationObservable().First().Subscribe(*this, [=, this] { _webView->ShowHtml(html); });
  return Popup(std::move(confirmedCallback), std::move(canceledCallback), isUnscaledTime);
}

WebAgreementPopup& WebAgreementPopup::Popup(engine::Callback callBack, engine::Callback canceledCallback,
                                            bool isUnscaledTime) {
  _webView->RootCanvas = RootCanvas;
  _confirmedCallback = std::move(callBack);
  _canceledCallback = std::move(canceledCallback);
  IsUnscaledTime = isUnscaledTime;
  return *this;
}

WebAgreementPopup& WebAgreementPopup::SetHeader(const std::string& header) {
  HeaderText->SetText(header);
  return *this;
}
