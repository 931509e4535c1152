/*
 * Fills the banner list and turns taps into selections. The selection lives in the shared
 * GachaData, which each cell is compared with when it is filled.
 */
#include "game/gacha/GachaBannerScroller.h"

#include "game/framework/window/WindowBase.h"
#include "game/gacha/GachaBannerCellView.h"
#include "game/gacha/GachaData.h"
#include "game/widgets/button/ToggleButton.h"
#include "game/widgets/button/ToggleButtonGroup.h"
#include "game/widgets/list/CorvaneEnhancedScroller.h"

REGISTER(GachaBannerScroller);

void GachaBannerScroller::OnInitialization() {
  _gachaData = RootWindow->GetData<GachaData>();
  _toggleButtonGroup->Initialization();
}

void GachaBannerScroller::SetBannerData(const CorvaneServer::GachaGetGachaBannerListResponse& list) {
  _banners = list.BannerList;
  // The banners are stored first, as the reload counts and fills its cells from them.
  Scroller->ReloadDataWithNoResize();
}

void GachaBannerScroller::FillCell(engine::ListCell& cell, int dataIndex) {
  auto& view = dynamic_cast<GachaBannerCellView&>(cell);
  const auto& banner = _banners[dataIndex];
  view.SetData(*banner);
  view.SelectBannerButton()->SetGroup(_toggleButtonGroup);
  view.SetToggleState(_gachaData->IsSelected(*banner));
  // The tap holds the banner itself and not its index, which could mean another one after a new
  // list. A tap on the selected banner does nothing.
  view.OnClickDisposable.Subscribe(view.SelectBannerButton()->OnClickAsObservable(), *this, [this, banner] {
    if (!_gachaData->IsSelected(*banner)) _gachaData->Select(GachaMachineInfo::Of(*banner));
  });
}
