#pragma once
#include "game/framework/popup/PopUp.h"

class WebView;

// A popup with a web page: terms of use, guidelines. The page loads when the popup stands.
class WebPopup : public PopUp {
public:
  enum class SizeKind { Medium = 1, Large = 2 };
  static constexpr const char* DefaultHeaderText = "確認";

  engine::Ref<engine::RichText> HeaderText;
  engine::Ref<engine::RichText> ConfirmButtonText;
  engine::Callback ConfirmCallBack;
  engine::Callback CloseCallBack;

  void OnInitialization() override;
  void OnShow() override;
  // It is made anew for each use.
  void OnHide() override;
  void OnClose() override;

  // The callback serves the button and a cancel.
  WebPopup& PopupWithHtml(const std::string& html, engine::Callback callBack = {}, bool isUnscaledTime = false);
  WebPopup& PopupWithUrl(const std::string& url, engine::Callback callBack = {}, bool isUnscaledTime = false);
  WebPopup& Popup(engine::Callback callBack, bool isUnscaledTime);
  WebPopup& SetHeader(const std::string& header);
  // For the next time it is shown.
  WebPopup& SetSize(SizeKind sizeKind);
  WebPopup& HideCloseButton();
  WebPopup& SetBgAlpha(float alpha);
  // Else links open in the popup.
  WebPopup& SetOpenLinksInExternalBrowser(bool value);
  engine::Ref<SimpleButton> ConfirmButton() const { return _confirmButton; }

private:
  void Leave(const engine::Callback& callBack);

  engine::Ref<engine::Image> _backGround;
  engine::Ref<WebView> _webView;
  engine::Ref<SimpleButton> _confirmButton;
  SizeKind _sizeKind = SizeKind::Large;
  FIELDS_ON(PopUp, _backGround, HeaderText, _webView, _confirmButton, ConfirmButtonText)
};
