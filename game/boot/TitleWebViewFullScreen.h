#pragma once
#include "game/framework/window/ScreenBase.h"
#include "game/widgets/fwd.h"

class WebView;

// A notice of the server over the whole title: maintenance, a locked account.
class TitleWebViewFullScreen : public ScreenBase {
public:
  using ScreenBase::Show;
  void OnInitialization() override;
  void OnShow() override;
  void OnHide() override;

  TitleWebViewFullScreen& SetHtmlText(const std::string& html);

private:
  void FinishPage();

  engine::Ref<WebView> _webView;
  engine::Ref<SimpleButton> _okButton;
  std::string _htmlText;
  bool _isHideWebView = false;  // it is to be hidden with the screen
  engine::SubscriptionSlot _page;
  FIELDS_ON(ScreenBase, _webView, _okButton)
};
