#pragma once
#include "game/framework/popup/PopUp.h"

class HelpCategoryScroller;
class HelpController;
class HelpData;
class HelpItemScroller;
class WebView;

// The categories, the items of the chosen one, and the page of the chosen item.
class HelpPopup : public PopUp {
public:
  void OnInitialization() override;
  void OnShow() override;

private:
  void SetSubScribe();
  void ShowItem(const std::string& itemId);

  engine::Ref<HelpCategoryScroller> _categoryScroller;
  engine::Ref<HelpItemScroller> _itemScroller;
  engine::Ref<WebView> _webView;
  engine::Ref<HelpController> _controller;
  engine::Ref<HelpData> _helpData;
  FIELDS_ON(PopUp, _categoryScroller, _itemScroller, _webView)
};
