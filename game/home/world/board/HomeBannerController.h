#pragma once
#include "game/framework/component/ControllerBase.h"
#include "game/home/fwd.h"
#include "game/home/world/board/HomeBannerCellData.h"
#include "game/net/records/fwd.h"

// Hangs the banners on the notice board, loads their pictures and answers taps on them.
class HomeBannerController : public ControllerBase {
public:
  void OnInitialization() override;
  void OnShow() override;
  void OnHide() override;
  void OnClose() override;

  // Arrows and dots.
  void SetActiveBannerUi(bool value);
  // 1 covers the banners.
  void SetActiveFadeMask(float value);

private:
  void SetBannerData(const std::vector<engine::Rec<CorvaneServer::HomeBannerResponse>>& banners);
  // Always speaks: with a blank page when the picture cannot be loaded.
  static engine::Stream<HomeBannerCellData> LoadBanner(const engine::Rec<CorvaneServer::HomeBannerResponse>& banner);
  void OnClickBanner(const HomeBannerCellData& page);

  engine::Ref<HomeBanner> _homeBannerPrefab;
  engine::Ref<HomeBanner> _homeBanner;
  engine::Ref<HomeData> _homeData;
  engine::Ref<LoginBonusData> _loginBonusData;
  engine::SubscriptionSlot _loading;
  FIELDS_ON(ControllerBase, _homeBannerPrefab)
};
