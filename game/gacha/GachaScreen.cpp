/*
 * Leads from the banner list to a machine on view. A list settles the selection, the selection
 * fetches detail, description and odds, and the detail names the background whose loading makes
 * the screen ready. The steps are joined by the slots of GachaData, so each reacts to a stored
 * value and not to a direct call.
 */
#include "game/gacha/GachaScreen.h"

#include "game/boot/AnalyticsUtility.h"
#include "game/core/define/Analytics.h"
#include "game/core/define/Window.h"
#include "game/framework/Common.h"
#include "game/framework/edge/EdgeWindow.h"
#include "game/framework/window/MainCanvas.h"
#include "game/gacha/GachaBannerScroller.h"
#include "game/gacha/GachaController.h"
#include "game/gacha/GachaData.h"
#include "game/gacha/GachaDetailPanel.h"
#include "game/shop/JewelPanel.h"
#include "game/widgets/picture/ImageLoader.h"

REGISTER(GachaScreen);

void GachaScreen::OnInitialization() {
  _gachaData = RootWindow->GetData<GachaData>();
  SetParentAndRootAndInitializationUis(*this, {_bannerScroller, _gachaDetailPanel});
  AnalyticsUtility::Track(Define::AnalyticsTrackEvent::Trigger::GachaTop);
  _gachaBg->SetAnimation(false).SetIsFadeIn(false).SetWhiteout(false);
  _gachaData->GachaBannerList.Present().Subscribe(*this, [this](const auto& list) { ShowBanners(*list); });
  _gachaData->GachaDetail.Present().Subscribe(*this,
                                              [this](const auto& detail) { ShowBackground(detail->GachaBgAssetName); });
}

void GachaScreen::ShowBanners(const CorvaneServer::GachaGetGachaBannerListResponse& list) {
  const auto& banners = list.BannerList;
  // The notice appears only while no detail has arrived. An empty list that comes later leaves the
  // last machine on view.
  _emptyObject->SetActive(banners.empty() && !_gachaData->GachaDetail.Value().Has());
  if (banners.empty()) {
    // No detail or background will follow an empty list, so both the screen and the window must be
    // marked ready here, or the window would go on waiting.
    SetIsReady(true);
    return RootWindow->SetIsReady(true);
  }
  // Kind and id must both match. If {3, "9"} is selected and the banners are {2, "1"} and {3,
  // "1"}, none is found and the first, {2, "1"}, is taken.
  auto selected = std::ranges::find_if(banners, [this](auto& banner) { return _gachaData->IsSelected(*banner); });
  // What a transition code has selected may no longer run: nothing is fetched before the banners have confirmed it.
  _selection.Clear();
  // The old subscription is gone, so this does not fetch by itself. The new one below starts from
  // the value set here.
  _gachaData->Select(GachaMachineInfo::Of(selected == banners.end() ? *banners.front() : **selected));
  _selection.Subscribe(_gachaData->SelectedGachaInfo.Present(), *this,
                       [this](const auto& machine) { FetchMachine(*machine); });
  // By now the selection is sure to be one of these banners.
  _bannerScroller->SetBannerData(list);
}

// The answers come in this order: the buttons that open the pages wait for the odds.
void GachaScreen::FetchMachine(const GachaMachineInfo& machine) {
  engine::Ref<GachaController> controller = RootWindow->GetController<GachaController>();
  controller->GetDetail(machine);
  controller->GetDescriptionHtml(machine);
  controller->GetOdds(machine);
}

void GachaScreen::ShowBackground(const std::string& assetName) {
  // Without a background there is no loading to wait for.
  if (assetName.empty()) return SetIsReady(true);
  _gachaBg->Load(assetName, {*this, [this] { SetIsReady(true); }});
}

void GachaScreen::OnShow() {
  using enum CommonHeaderScreen::ComponentKind;
  engine::Ref<EdgeWindow> edge = Common::MainCanvas().Edge();
  edge->SetTitle(Define::WindowTitle::Gacha).SetMenu(true).SetHeader({Jewel, Card}).Show();
  edge->CommonHeaderScreen()->JewelPanel->SetVisiblePlusButton(true);
  ShowUis({_bannerScroller, _gachaDetailPanel});
}

void GachaScreen::OnHide() {
  Common::MainCanvas().Edge()->Hide();
  // Runs the panel's OnHide, which decides again about the pickups.
  _gachaDetailPanel->Hide();
}
