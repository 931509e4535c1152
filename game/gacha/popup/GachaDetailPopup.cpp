/*
 * Switches one web view between the detail and the caution page. The two setters store the mode
 * and return the popup, so that a caller can chain them before it is shown; ShowHtml then sets
 * both toggles and loads the page.
 */
#include "game/gacha/popup/GachaDetailPopup.h"

#include "game/framework/window/WindowBase.h"
#include "game/gacha/GachaData.h"
#include "game/services/WebView.h"
#include "game/widgets/button/ToggleButton.h"

REGISTER(GachaDetailPopup);

void GachaDetailPopup::OnInitialization() {
  SetParentAndRootAndInitializationUis(*this, {_detailButton, _cautionButton, _webView});
  _detailButton->OnClickAsObservable().Subscribe(*this, [this] { SetDetailData().ShowHtml(); });
  _cautionButton->OnClickAsObservable().Subscribe(*this, [this] { SetCautionData().ShowHtml(); });
  // The first page waits for the end of the show animation. The descriptions must be in GachaData
  // by then, as ShowHtml reads them at each call.
  FinishedShowAnimationObservable().Subscribe(*this, [this] { ShowHtml(); });
  OnCancelAsObservable().First().Subscribe(*this, [this] { _webView->Close(); });
}

void GachaDetailPopup::OnShow() { ShowUis({_detailButton, _cautionButton}); }

GachaDetailPopup& GachaDetailPopup::SetDetailData() {
  _mode = Mode::Detail;
  return *this;
}

GachaDetailPopup& GachaDetailPopup::SetCautionData() {
  _mode = Mode::Caution;
  return *this;
}

void GachaDetailPopup::ShowHtml() {
  bool isDetail = _mode == Mode::Detail;
  // Both states are set from the mode, so exactly one button is selected whichever was tapped.
  _detailButton->SetState(isDetail ? ToggleButtonState::Selected : ToggleButtonState::Default);
  _cautionButton->SetState(isDetail ? ToggleButtonState::Default : ToggleButtonState::Selected);
  const auto& pages = RootWindow->GetData<GachaData>()->GachaDescription.Value();
  if (_webView) _webView->ShowHtml(isDetail ? pages->Description : pages->Caution);
}
