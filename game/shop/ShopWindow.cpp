/*
 * Decides whether a transition code opens one shop's popup or the list of shops, and takes the
 * window away when nothing is left to show. SetTransitionCode leads to OpenShop or SetFirstScreen.
 * The popup screen reports when the last shop has gone, and OnNoShopOpen then hides the window or
 * falls back to the list. The two flags _hasShop and _hasFirstScreen carry this state between the
 * calls.
 */
#include "game/shop/ShopWindow.h"

#include "game/audio/SoundManager.h"
#include "game/audio/SoundMaster.h"
#include "game/core/LogUtility.h"
#include "game/core/define/Name.h"
#include "game/core/define/Transition.h"
#include "game/data/MasterManager.h"
#include "game/framework/Common.h"
#include "game/framework/window/WindowManager.h"
#include "game/net/records/Shops.h"
#include "game/shop/ShopController.h"
#include "game/shop/ShopData.h"
#include "game/shop/ShopFirstScreen.h"
#include "game/shop/ShopPopupScreen.h"
#include "game/shop/goods/FloatShopPopup.h"
#include "game/shop/goods/ShopPopup.h"
#include "game/shop/payment/PaymentController.h"

REGISTER(ShopWindow);

void ShopWindow::OnInitialization() {
  ShopPopupScreen().OnShopGoneAsObservable().Subscribe(*this, [this] {
    _hasShop = false;
    OnNoShopOpen();
  });
}

void ShopWindow::OnShow() {
  // Before the window is ready a shop may still be on its way, so an empty window is no reason to
  // act yet.
  if (IsReady() && !_hasShop) OnNoShopOpen();
}

// Over another window it would keep the back button from that one. On its own it must not stay empty.
void ShopWindow::OnNoShopOpen() {
  // Once the list has been set up, it is what remains under a closed popup.
  if (_hasFirstScreen) return;
  if (Common::Window().CurrentWindow() == this) {
    SetFirstScreen();
  } else {
    Hide();
  }
}

void ShopWindow::SetTransitionCode(const std::optional<TransitionCode>& code) {
  // The screens used below must exist, and a code can come before the window was first shown.
  Initialization();
  if (code && code->Params.size() > 1) {
    OpenShop(*code);
  } else {
    SetFirstScreen();
  }
}

void ShopWindow::OpenShop(const TransitionCode& code) {
  auto shop = ::ShopController::TryParseShopTransitionCode(code.Raw());
  if (!shop) {
    LogUtility::LogError("no shop has the code " + code.Raw());
    return SetIsReady(true);
  }
  // Set before the popup exists, since its goods are still to come; otherwise OnShow could hide
  // the window in the meantime.
  _hasShop = true;
  _isReadyDisposable.Subscribe(ShopPopupScreen().IsReadyAsObservable(), *this, [=, this] {
    ShopPopupScreen().ShowPopup(shop->Id, shop->Kind);
    SetIsReady(true);
  });
}

void ShopWindow::SetFirstScreen() {
  if (auto music = Common::Master().Sound()) Common::Sound().PlayBgm(music->GetResourceName(Define::Name::Bgm::Global));
  // The exchange yields the old value, so the subscriptions are made on the first call alone. A
  // second call would otherwise double them, while the request below is sent again each time.
  if (!std::exchange(_hasFirstScreen, true)) {
    SetReturn();
    ShopData().ShopFirstScreenResponse.Changes().Subscribe(
        *this, [this](const auto& shops) { ShopFirstScreen().SetButtonListData(*shops); });
    ShopFirstScreen().IsReadyAsObservable().Subscribe(*this, [this] { SetIsReady(true); });
  }
  ShopController().GetShopFirstScreen();
  ShopFirstScreen().Show();
}

void ShopWindow::Return() { Common::Window().Transit(TransitionCode(Define::TransitionCode::Root::Home)); }

// What a day sells once is there again. The bell shop has times of its own.
void ShopWindow::OnNewDay() {
  // A closed popup is passed over, as it asks for goods when it is next shown.
  auto renew = [](GoodsListPopup& shop) {
    if (shop.IsOpen()) shop.AskForGoods();
  };
  renew(*ShopPopupScreen().ShopPopup);
  renew(*ShopPopupScreen().FloatShopPopup);
}

::ShopData& ShopWindow::ShopData() { return *GetData<::ShopData>(); }
::ShopController& ShopWindow::ShopController() { return *GetController<::ShopController>(); }
::PaymentController& ShopWindow::PaymentController() { return *GetController<::PaymentController>(); }
::ShopFirstScreen& ShopWindow::ShopFirstScreen() { return *GetScreen<::ShopFirstScreen>(); }
::ShopPopupScreen& ShopWindow::ShopPopupScreen() { return *GetScreen<::ShopPopupScreen>(); }
