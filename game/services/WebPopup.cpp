/*
 * Shows a web page or HTML text in a popup. A caller chooses the content with one of the PopupWith
 * methods, adds options through the chained setters and then shows it. Confirming and cancelling
 * both hide the web view first and then the popup, handing over the callback that fits.
 */
#include "game/services/WebPopup.h"

#include "engine/text/RichText.h"
#include "engine/text/page/PageView.h"
#include "engine/ui/Image.h"
#include "game/core/define/PopUp.h"
#include "game/services/WebView.h"
#include "game/widgets/button/SimpleButton.h"

void WebPopup::OnInitialization() {
  _confirmButton->Initialization();
  _confirmButton->OnEnabledClickAsObservable().Subscribe(*this, [this] { Leave(ConfirmCallBack); });
  OnCancelAsObservable().Subscribe(*this, [this] { Leave(CloseCallBack); });
  // The view gets its parent before it is initialized.
  _webView->SetParentAndRoot(*this);
  _webView->Initialization();
}

void WebPopup::Leave(const engine::Callback& callBack) {
  // The web view goes before the popup starts to close, so it isn't left standing over the closing
  // animation.
  _webView->Hide();
  Hide(callBack);
}

void WebPopup::OnShow() {
  // Read at showing, so SetSize has to be called before.
  if (_sizeKind == SizeKind::Medium) RectTransform()->SetSize({600, 400});  // the large one is that of the layout
  _webView->Show();
  _confirmButton->Show();
}

void WebPopup::OnHide() { CorvaneBehaviour::Close(); }  // it has played its closing already

// Covers a close that didn't come through Leave, so the view is hidden on that way too.
void WebPopup::OnClose() { _webView->Hide(); }

WebPopup& WebPopup::PopupWithHtml(const std::string& html, engine::Callback callBack, bool isUnscaledTime) {
  // The content waits for the end of the opening animation. First() ends the subscription after
  // one use, and the lambda copies the text because the caller's may be gone by then.
  FinishedShowAnimationObservable().First().Subscribe(*this, [=, this] { _webView->ShowHtml(html); });
  return Popup(std::move(callBack), isUnscaledTime);
}

WebPopup& WebPopup::PopupWithUrl(const std::string& url, engine::Callback callBack, bool isUnscaledTime) {
  FinishedShowAnimationObservable().First().Subscribe(*this, [=, this] { _webView->ShowUrl(url); });
  return Popup(std::move(callBack), isUnscaledTime);
}

WebPopup& WebPopup::Popup(engine::Callback callBack, bool isUnscaledTime) {
  ConfirmButtonText->SetText(Define::PopUp::Info::ConfirmButtonDefaultText);
  // Both ways out run the same callback, so the caller isn't told which one the player took.
  ConfirmCallBack = CloseCallBack = std::move(callBack);
  IsUnscaledTime = isUnscaledTime;
  return *this;
}

WebPopup& WebPopup::SetHeader(const std::string& header) {
  HeaderText->SetText(header);
  return *this;
}

WebPopup& WebPopup::SetSize(SizeKind sizeKind) {
  _sizeKind = sizeKind;
  return *this;
}

WebPopup& WebPopup::HideCloseButton() {
  // A layout may have no close button; then there is nothing to hide.
  if (auto button = CloseButton()) button->Hide();
  return *this;
}

WebPopup& WebPopup::SetBgAlpha(float alpha) {
  if (_backGround) _backGround->SetAlpha(alpha);
  return *this;
}

WebPopup& WebPopup::SetOpenLinksInExternalBrowser(bool value) {
  // Passed straight to the native view, so the popup itself keeps no record of the setting.
  _webView->NativeWebView().SetOpenLinksInExternalBrowser(value);
  return *this;
}

REGISTER(WebPopup);
