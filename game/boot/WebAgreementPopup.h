#pragma once
#include "game/services/WebPopup.h"

// A web page that the player agrees to with a check mark. Without the mark the button counts as a cancel.
class WebAgreementPopup : public WebPopup {
public:
  void OnInitialization() override;

  WebAgreementPopup& PopupWithHtml(const std::string& html, engine::Callback confirmedCallback,
                                   engine::Callback canceledCallback, bool isUnscaledTime = false);
  WebAgreementPopup& Popup(engine::Callback callBack, engine::Callback canceledCallback, bool isUnscaledTime = false);
  WebAgreementPopup& SetHeader(const std::string& header);

private:
  engine::Ref<ToggleButton> _checkToggle;
  engine::Callback _confirmedCallback;
  FIELDS_ON(WebPopup, _checkToggle)
};
