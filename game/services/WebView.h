#pragma once
#include "game/framework/component/ComponentUiBase.h"

// Shows a web page over its rectangle, from the moment on when the page has loaded.
class WebView : public ComponentUiBase {
public:
  using ComponentUiBase::Close;
  using ComponentUiBase::Hide;
  // The page goes at once, the component one frame later.
  void Hide() override;
  void Close() override;

  void ShowUrl(const std::string& url);
  void ShowHtml(const std::string& html);
  void UpdateFrame();
  // Made when it is first asked for.
  engine::PageView& NativeWebView();

private:
  engine::PageView& Prepare();
  void Empty(std::function<void()> end);

  engine::Ref<engine::PageView> _nativeWebView;
  engine::SubscriptionSlot _disposable;  // the page on its way, then the end
  engine::SubscriptionSlot _sizeWatch;
  FIELDS_ON(ComponentUiBase)
};
