/*
 * Shows the shops of the server's answer as buttons. RefreshUi asks for them, and
 * SetButtonListData lays an answer out: regular shops take the layout's buttons in turn, banners
 * are made anew. The screen asks again when a shop popup is cancelled or a banner's time is up.
 */
#include "game/shop/ShopFirstScreen.h"

#include "game/boot/AnalyticsUtility.h"
#include "game/core/define/Analytics.h"
#include "game/core/define/Transition.h"
#include "game/framework/Common.h"
#include "game/framework/edge/EdgeWindow.h"
#include "game/framework/window/MainCanvas.h"
#include "game/framework/window/WindowManager.h"
#include "game/net/records/Shops.h"
#include "game/shop/ShopController.h"
#include "game/shop/ShopFirstScreenButton.h"
#include "game/shop/ShopPopupScreen.h"
#include "game/shop/ShopWindow.h"
#include "game/stage/picture/BackgroundImageLoader.h"
#include "game/widgets/button/SimpleButton.h"

REGISTER(ShopFirstScreen);

void ShopFirstScreen::OnInitialization() {
  // The screen is ready only when its background has loaded.
  _background->LoadAsObservable(Define::Window::WindowKind::Shop).Subscribe(*this, [this] { SetIsReady(true); });
  _showInventoryButton->Initialization();
  _showInventoryButton->OnClickAsObservable().Subscribe(
      *this, [] { Common::Window().Transit(TransitionCode(Define::TransitionCode::Root::Inventory)); });
  // The shops may have changed while a popup covered them.
  ShopWindow::Of(*this).ShopPopupScreen().OnCancelAsObservable().Subscribe(*this, [this] { RefreshUi(); });
}

void ShopFirstScreen::OnShow() {
  // Each shop shows the holdings that matter in it; here the header is only the title's ground.
  Common::MainCanvas().Edge()->SetTitle("ショップ").SetMenu(true).SetHeader({}).Show();
  _showInventoryButton->Show();
  AnalyticsUtility::Track(Define::AnalyticsTrackEvent::Trigger::ShopTop);
}

void ShopFirstScreen::RefreshUi() { ShopWindow::Of(*this).ShopController().GetShopFirstScreen(); }

void ShopFirstScreen::SetButtonListData(const CorvaneServer::ShopFirstScreenResponse& response) {
  constexpr int regularKind = 1, bannerKind = 2;
  // The exchange empties the member first, so after the loop it holds only banners of the new
  // list.
  for (auto& banner : std::exchange(_bannerButtons, {})) {
    banner->Hide();  // gives up its place now
    banner->Close();
  }
  auto regular = _regularShopButtons.begin();
  std::vector<engine::Stream<>> timeUps;
  for (auto& entry : response.ShopInformationList) {
    engine::Ref<ShopFirstScreenButton> button;
    // Regular entries fill the buttons in the order of the answer. With four buttons a fifth
    // regular entry falls through to the last branch and is left out, as is an entry of an unknown
    // kind.
    if (entry->ListKind == regularKind && regular != _regularShopButtons.end()) {
      button = *regular++;
      button->SetParentAndRoot(*this);
      button->Initialization();
    } else if (entry->ListKind == bannerKind) {
      button = _bannerButtons.emplace_back(AddCorvaneBehaviour(_bannerButtonTemplate, _bannerButtonRoot));
      // Only banners take part: the end of a regular shop causes no refresh.
      timeUps.push_back(button->TimeUpAsObservable());
    } else {
      continue;
    }
    button->SetData(*entry);
    button->Show();
  }
  // Merged, so whichever banner ends first renews the whole list, and with it this subscription.
  _timeUpDisposable.Subscribe(engine::Merge(timeUps), *this, [this] { RefreshUi(); });
}
