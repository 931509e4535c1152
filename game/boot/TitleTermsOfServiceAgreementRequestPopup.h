#pragma once
#include "game/framework/popup/PopUp.h"

// Asks the player to agree to new terms of use.
class TitleTermsOfServiceAgreementRequestPopup : public PopUp {
public:
  void OnInitialization() override;

  // Each click.
  engine::Stream<> OkButtonOnClickedAsObservable() const { return _okButtonOnClickedSubject; }
  TitleTermsOfServiceAgreementRequestPopup& SetHtmlText(const std::string& html);

private:
  void OpenTerms();

  engine::Ref<SimpleButton> _openTermsOfServiceButton;
  engine::Ref<SimpleButton> _okButton;
  std::string _webViewHtmlText;
  engine::Subject<> _okButtonOnClickedSubject;
  FIELDS_ON(PopUp, _openTermsOfServiceButton, _okButton)
};
