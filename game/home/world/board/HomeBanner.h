#pragma once
#include "engine/ui/ListView.h"
#include "engine/ui/QuickTaps.h"
#include "game/framework/component/ComponentUiBase.h"
#include "game/home/fwd.h"
#include "game/home/world/board/HomeBannerCellData.h"
#include "game/widgets/fwd.h"

// The banners on the notice board, one page at a time. Once the player has arrived they slide by themselves.
class HomeBanner : public ComponentUiBase {
public:
  static constexpr float BannerSlideDefaultInterval = 3;  // seconds

  engine::Ref<::HomeBannerScroller> HomeBannerScroller;
  engine::Rx<int> CurrentPage;

  void OnInitialization() override;
  void OnShow() override;

  int PageCount() const;
  engine::Stream<HomeBannerCellData> OnClickBannerAsObservable() const;
  void SetData(std::vector<HomeBannerCellData> pages);
  // Arrows and dots.
  void SetActiveBannerUi(bool value) { _bannerUi->SetActive(value); }
  void SetActiveFadeMask(float value);
  void ResetInterval() { _bannerSlideInterval = BannerSlideDefaultInterval; }

private:
  void CountDown();
  // Round and round.
  void Turn(int pages);
  void ShowPage(int page);
  void SetPagerDotState(int page);

  engine::Ref<engine::Canvas> _canvas;
  engine::Ref<engine::SceneObject> _bannerUi;
  engine::Ref<engine::SceneObject> _appealHint;  // asks for the tap that leads on
  engine::Ref<engine::EachTap> _appealTaps;      // while a tap opens nothing
  engine::Ref<SimpleButton> _leftButton, _rightButton;
  float _tweenTime = 0.2f;  // seconds
  engine::ListTween _tweenType = engine::ListTween::EaseInOutQuad;
  engine::Ref<ToggleButton> _pageDotPrefab;
  engine::Ref<ToggleButtonGroup> _pageDotGroup;
  engine::Ref<FadeMask> _fadeMask;
  engine::Ref<HomeData> _homeData;
  engine::Ref<LoginBonusData> _loginBonusData;
  std::vector<engine::Ref<ToggleButton>> _pageDotList;
  float _bannerSlideInterval = BannerSlideDefaultInterval;
  FIELDS_ON(ComponentUiBase, _canvas, _bannerUi, _appealHint, _appealTaps, _leftButton, _rightButton, _tweenTime,
            _tweenType, _pageDotPrefab, _pageDotGroup, HomeBannerScroller, _fadeMask)
};
