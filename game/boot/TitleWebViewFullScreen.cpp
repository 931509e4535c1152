/*
 * Shows a page of HTML over the whole screen, with an OK button that closes it. The caller sets
 * the text first and then shows the screen. OnShow puts up the connecting sign and blocks OK;
 * FinishPage undoes both when the page has loaded.
 */
#include "game/boot/TitleWebViewFullScreen.h"

#include "engine/text/page/PageView.h"
#include "game/framework/Common.h"
#include "game/framework/loading/ConnectingUi.h"
#include "game/framework/window/UiManager.h"
#include "game/services/WebView.h"
#include "game/widgets/button/SimpleButton.h"

REGISTER(TitleWebViewFullScreen);

void TitleWebViewFullScreen::OnInitialization() {
  _webView->SetParentAndRoot(*this);
  _webView->Initialization();
  _okButton->Initialization();
  _okButton->OnEnabledClickAsObservable().Subscribe(*this, [this] { Hide(); });
  // The flag is still false here, so OnHide leaves the web view alone.
  Hide();
}

TitleWebViewFullScreen& TitleWebViewFullScreen::SetHtmlText(const std::string& html) {
  _htmlText = html;
  return *this;
}

void TitleWebViewFullScreen::OnShow() {
  Common::Ui().Connecting().SetVisible(true);
  _okButton->Show();
  _okButton->SetInteractable(false);
  _webView->Show();
  _webView->ShowHtml(_htmlText);
  // First() ends the wait after one page, so a later load does not run FinishPage again.
  _page.Subscribe(_webView->NativeWebView().OnPageFinished().First(), *this, [this] { FinishPage(); });
}

void TitleWebViewFullScreen::FinishPage() {
  _webView->NativeWebView().SetOpenLinksInExternalBrowser(true);
  _webView->NativeWebView().SetBounces(false);
  _okButton->SetInteractable(true);
  _isHideWebView = true;
  Common::Ui().Connecting().SetVisible(false);
}

void TitleWebViewFullScreen::OnHide() {
  if (std::exchange(_isHideWebView, false)) _webView->Hide();
}
