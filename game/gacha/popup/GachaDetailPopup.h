#pragma once
#include "game/framework/popup/PopUp.h"
#include "game/gacha/fwd.h"

class WebView;

// The two pages of the selected machine. It lives for one use.
class GachaDetailPopup : public PopUp {
public:
  enum class Mode { Caution, Detail };

  void OnInitialization() override;
  void OnShow() override;
  void OnHide() override { Close(); }

  GachaDetailPopup& SetDetailData();
  GachaDetailPopup& SetCautionData();
  // The page of the present mode.
  void ShowHtml();

private:
  engine::Ref<ToggleButton> _detailButton, _cautionButton;
  engine::Ref<WebView> _webView;
  Mode _mode = Mode::Detail;
  FIELDS_ON(PopUp, _detailButton, _cautionButton, _webView)
};
