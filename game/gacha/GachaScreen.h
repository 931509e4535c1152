#pragma once
#include "game/framework/window/ScreenBase.h"
#include "game/gacha/fwd.h"

// Turns the banners into a selection, and the selection into the calls for all about that machine. Ready with the first
// background.
class GachaScreen : public ScreenBase {
public:
  void OnInitialization() override;
  void OnShow() override;
  void OnHide() override;

private:
  void ShowBanners(const CorvaneServer::GachaGetGachaBannerListResponse& list);
  void FetchMachine(const GachaMachineInfo& machine);
  void ShowBackground(const std::string& assetName);

  engine::Ref<GachaBannerScroller> _bannerScroller;
  engine::Ref<GachaDetailPanel> _gachaDetailPanel;
  engine::Ref<ImageLoader> _gachaBg;
  engine::Ref<engine::SceneObject> _emptyObject;
  engine::Ref<GachaData> _gachaData;
  engine::SubscriptionSlot _selection;
  FIELDS_ON(ScreenBase, _bannerScroller, _gachaDetailPanel, _gachaBg, _emptyObject)
};
