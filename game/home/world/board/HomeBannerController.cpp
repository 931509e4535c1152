/*
 * Creates the banner board, fills it from HomeData and decides what a tap on a page does. A new
 * banner list starts one load per picture, and the board gets its pages together when the last
 * load has answered. Until IsFinishedBannerApeal is set, taps lead through the pages; after that
 * they open the page's NextAction.
 */
#include "game/home/world/board/HomeBannerController.h"

#include "engine/render/Texture.h"
#include "engine/ui/QuickTaps.h"
#include "game/data/DelvoConnectionManager.h"
#include "game/framework/Common.h"
#include "game/framework/window/UiManager.h"
#include "game/framework/window/WindowManager.h"
#include "game/home/HomeData.h"
#include "game/home/HomeWindow.h"
#include "game/home/world/HomeBackgroundController.h"
#include "game/home/world/board/HomeBanner.h"
#include "game/net/records/Home.h"
#include "game/services/login/LoginBonusData.h"

REGISTER(HomeBannerController);

namespace {

engine::Ref<engine::Sprite> BlankBannerPicture() {
  constexpr int side = 2, channels = 4;
  // 2 * 2 * 4 = 16 bytes, which the vector sets to zero.
  auto texture = engine::Texture::New(side, side, std::vector<uint8_t>(side * side * channels));
  return engine::Sprite::New(texture, {0, 0, side, side}, {0, 0});
}

}  // namespace

void HomeBannerController::OnInitialization() {
  _homeBanner = AddCorvaneBehaviour(_homeBannerPrefab);
  auto window = engine::As<HomeWindow>(RootWindow);
  // Without a HomeWindow the controller never becomes ready, and whoever waits for it waits on.
  if (!window) return;
  _homeData = window->HomeData();
  _loginBonusData = window->LoginBonusData();
  _homeBanner->OnClickBannerAsObservable().Subscribe(*this, [this](const auto& page) { OnClickBanner(page); });
  _homeData->Banners.Subscribe(*this, [this](const auto& banners) { SetBannerData(banners); });
  engine::Ref<HomeBackgroundController> stage = window->HomeBackgroundController();
  // The board can be hung only when the background is ready. Readiness below waits neither for
  // that nor for the pictures.
  stage->IsReadyAsObservable().Subscribe(
      *this, [this, stage] { stage->AttachInformationBanner(_homeBanner->RectTransform()); });
  SetIsReady(true);
}

void HomeBannerController::OnShow() { _homeBanner->Show(); }

void HomeBannerController::OnHide() { _homeBanner->Hide(); }

void HomeBannerController::OnClose() {
  // There is no board yet if the close comes before the initialization.
  if (_homeBanner) _homeBanner->Close();
}

void HomeBannerController::SetActiveBannerUi(bool value) { _homeBanner->SetActiveBannerUi(value); }

void HomeBannerController::SetActiveFadeMask(float value) { _homeBanner->SetActiveFadeMask(value); }

void HomeBannerController::SetBannerData(const HomeData::BannerList& banners) {
  // An empty list leaves the board as it is.
  if (banners.empty()) return;
  std::vector<engine::Stream<HomeBannerCellData>> loads;
  for (auto& banner : banners) loads.push_back(LoadBanner(banner));
  // One load that never answered would keep all pages back, which is why LoadBanner turns a
  // failure into a page. The slot holds the load that counts, so a newer list replaces one still
  // under way.
  _loading.Subscribe(engine::WhenAll(loads), *this, [this](const auto& pages) { _homeBanner->SetData(pages); });
}

engine::Stream<HomeBannerCellData> HomeBannerController::LoadBanner(
    const engine::Rec<CorvaneServer::HomeBannerResponse>& banner) {
  return Common::Delvo()
      .TakeAsset<engine::Sprite>(banner->AssetName)
      .Select([banner](const engine::Ref<engine::Sprite>& picture) {
        return HomeBannerCellData{picture, banner->NextAction};
      })
      .Catch<std::exception>([banner](const std::exception&) {
        LogUtility::LogWarning("Banner：assetのロードが失敗しました " + banner->AssetName);
        // The page keeps its NextAction, so a tap on the blank picture still leads to the right
        // place.
        return engine::Just(HomeBannerCellData{BlankBannerPicture(), banner->NextAction});
      });
}

// While the new banners are shown a tap only leads on; the one that ends them opens nothing.
void HomeBannerController::OnClickBanner(const HomeBannerCellData& page) {
  if (_homeData->IsFinishedBannerApeal.Value()) return Common::Window().Transit(TransitionCode(page.NextAction));
  if (Common::Ui().PlayingGuide.Value() || !_loginBonusData->IsFinishedLoginBonus.Value()) return;
  int next = _homeBanner->CurrentPage.Value() + 1;
  // With three pages, taps on 0 and 1 lead to 1 and 2; on page 2 next is 3, so that tap ends the
  // round, which also lets HomeBanner start its countdown.
  if (next < _homeBanner->PageCount()) return _homeBanner->CurrentPage.Set(next);
  _homeData->IsFinishedBannerApeal.Set(true);
  engine::QuickTaps::HasCome(_homeBanner->SceneObject());  // the second tap of two in one frame would open it
}
