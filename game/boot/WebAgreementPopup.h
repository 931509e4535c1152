#pragma once
#include "game/framework/PopUp.h"

class WebView;

// A page that the player confirms with a tick. Made anew for each use.
class WebAgreementPopup : public PopUp {
public:
  engine::Ref<engine::RichText> HeaderText;

  using PopUp::Close;
  using PopUp::Hide;
  using PopUp::Show;
  void OnInitialization() override;
  void OnShow() override;
  void OnHide() override;
  void OnClose() override;

  // Without the tick the button counts as a cancel.
  WebAgreementPopup& Popup(engine::Callback callBack, engine::Callback canceledCallback, bool isUnscaledTime = false);
  WebAgreementPopup& PopupWithHtml(const std::string& html, engine::Callback confirmedCallback,
                                   engine::Callback canceledCallback, bool isUnscaledTime = false);
  WebAgreementPopup& SetHeader(const std::string& header);

private:
  void Leave(const engine::Callback& callback);

  engine::Ref<WebView> _webView;
  engine::Ref<ToggleButton> _checkToggle;
  engine::Ref<SimpleButton> _confirmButton;
  engine::Callback _confirmedCallback;
  engine::Callback _canceledCallback;
  FIELDS_ON(::PopUp, HeaderText, _webView, _checkToggle, _confirmButton)
};
