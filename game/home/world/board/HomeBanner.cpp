/*
 * Shows the banner pages and moves between them by arrow, dot or countdown. All of these only set
 * CurrentPage; its change leads to ShowPage, which restarts the countdown, runs the fade mask,
 * moves the scroller and marks the dot. The countdown rests until the login bonus and the first
 * round through the banners are finished.
 */
#include "game/home/world/board/HomeBanner.h"

#include "engine/ui/Canvas.h"
#include "game/core/define/Name.h"
#include "game/framework/Common.h"
#include "game/home/HomeData.h"
#include "game/home/HomeWindow.h"
#include "game/home/world/board/HomeBannerScroller.h"
#include "game/services/login/LoginBonusData.h"
#include "game/stage/CameraManager.h"
#include "game/widgets/button/SimpleButton.h"
#include "game/widgets/button/ToggleButton.h"
#include "game/widgets/button/ToggleButtonGroup.h"
#include "game/widgets/list/CorvaneEnhancedScroller.h"
#include "game/widgets/picture/FadeMask.h"

REGISTER(HomeBanner);

void HomeBanner::OnInitialization() {
  SetParentAndRootAndInitializationUis(*this, {HomeBannerScroller, _leftButton, _rightButton, _pageDotGroup});
  _fadeMask->Initialization();
  _canvas->SetCamera(Common::Camera().GetCamera(Define::Name::Camera::Main));
  _leftButton->OnClickAsObservable().Subscribe(*this, [this] { Turn(-1); });
  _rightButton->OnClickAsObservable().Subscribe(*this, [this] { Turn(1); });
  CurrentPage.Changes().Subscribe(*this, [this](int page) { ShowPage(page); });
  auto window = engine::As<HomeWindow>(RootWindow);
  // Without a HomeWindow the arrows and dots still work, but there is no countdown, since
  // CountDown needs both data objects.
  if (!window) return;
  _homeData = window->HomeData();
  _loginBonusData = window->LoginBonusData();
  engine::UpdateOf(*this).Subscribe(*this, [this] { CountDown(); });
}

void HomeBanner::OnShow() {
  _fadeMask->Show();
  HomeBannerScroller->Show();
  CurrentPage.Set(0);
}

int HomeBanner::PageCount() const { return static_cast<int>(HomeBannerScroller->DataList.size()); }

engine::Stream<HomeBannerCellData> HomeBanner::OnClickBannerAsObservable() const {
  return HomeBannerScroller->OnClickBannerAsObservable();
}

void HomeBanner::SetData(std::vector<HomeBannerCellData> pages) {
  for (auto& dot : std::exchange(_pageDotList, {})) dot->Close();
  // This comes before the loop because PageCount reads the scroller's new list.
  HomeBannerScroller->Refresh(std::move(pages));
  for (int page = 0; page < PageCount(); page++) {
    engine::Ref<ToggleButton> dot = AddCorvaneBehaviour(_pageDotPrefab, _pageDotGroup->Transform());
    dot->SetGroup(_pageDotGroup);
    // The subscription belongs to the dot, so it ends with the dot when the next SetData closes
    // it.
    dot->OnChangedSelectedAsObservable().Subscribe(*dot, [this, page] { CurrentPage.Set(page); });
    _pageDotList.push_back(dot);
  }
  SetPagerDotState(0);
}

void HomeBanner::SetActiveFadeMask(float value) { _fadeMask->SetMaskAlpha(value); }

void HomeBanner::CountDown() {
  bool isInView = _loginBonusData->IsFinishedLoginBonus.Value();
  bool isAppealing = !_homeData->IsFinishedBannerApeal.Value();
  _appealHint->SetActive(isInView && isAppealing);
  _appealTaps->SetEnabled(isAppealing);
  if (!isInView || isAppealing || HomeBannerScroller->Scroller->IsTweening()) return;
  // At a Speed of 1 a page stays 3 seconds, at 2 it stays 1.5.
  _bannerSlideInterval -= engine::Time::Delta() * Speed;
  if (_bannerSlideInterval >= 0) return;
  // Reset here as well as in ShowPage, so that the countdown starts again even if the page stays
  // the same, as it does with a single one.
  ResetInterval();
  Turn(1);
}

void HomeBanner::Turn(int pages) {
  if (PageCount() == 0 || HomeBannerScroller->Scroller->IsTweening()) return;
  // Adding PageCount keeps the remainder from going negative: with 5 pages, one back from 0 is (0
  // - 1 + 5) % 5 = 4, and one on from 4 is 10 % 5 = 0.
  CurrentPage.Set((CurrentPage.Value() + pages + PageCount()) % PageCount());
}

void HomeBanner::ShowPage(int page) {
  if (PageCount() == 0 || !HomeBannerScroller->IsLive()) return;
  constexpr float usualTime = -1;
  ResetInterval();
  _fadeMask->StartMask(usualTime);
  engine::NextFrame().Subscribe(*this, [this] {
    // Reads CurrentPage again instead of using page, so that after two changes in one frame both
    // jumps go to the last one.
    HomeBannerScroller->Scroller->JumpToDataIndex(CurrentPage.Value(), 0, 0, true, _tweenType, _tweenTime);
  });
  SetPagerDotState(page);
}

void HomeBanner::SetPagerDotState(int page) {
  using State = ToggleButton::ToggleButtonState;
  for (int i = 0; i < std::ssize(_pageDotList); i++) {
    _pageDotList[i]->SetState(i == page ? State::Selected : State::Default);
  }
}
