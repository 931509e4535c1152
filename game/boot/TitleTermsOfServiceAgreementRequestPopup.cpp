/*
 * Shows a request with two buttons: one opens the terms in a web popup, the other tells the
 * subscribers of the agreement and closes this popup. SetHtmlText has to come before the player
 * opens the terms, because the text is read at that tap.
 */
#include "game/boot/TitleTermsOfServiceAgreementRequestPopup.h"

#include "game/framework/Common.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/services/WebPopup.h"
#include "game/widgets/button/SimpleButton.h"

REGISTER(TitleTermsOfServiceAgreementRequestPopup);

void TitleTermsOfServiceAgreementRequestPopup::OnInitialization() {
  for (auto& button : {_openTermsOfServiceButton, _okButton}) {
    button->Initialization();
    button->Show();
  }
  _openTermsOfServiceButton->OnEnabledClickAsObservable().Subscribe(*this, [this] { OpenTerms(); });
  _okButton->OnEnabledClickAsObservable().Subscribe(*this, [this] {
    // Subscribers hear of the OK before the popup begins to hide.
    _okButtonOnClickedSubject.Next();
    Hide();
  });
}

void TitleTermsOfServiceAgreementRequestPopup::OpenTerms() {
  WebPopup& popUp = Common::PopUp().WebWithHtml(_webViewHtmlText).SetHeader("利用規約");
  popUp.Show();
  popUp.SetOpenLinksInExternalBrowser(true);
}

TitleTermsOfServiceAgreementRequestPopup& TitleTermsOfServiceAgreementRequestPopup::SetHtmlText(
    const std::string& html) {
  _webViewHtmlText = html;
  return *this;
}
