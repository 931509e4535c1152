/*
 * Makes the shop's popups, opens the one that fits a kind of shop and tells the player what is
 * missing for a purchase. The screen turns ready only when all popups are made and the three goods
 * lists are watched. When one of those hides, another that is still open becomes current; if there
 * is none, the shop is reported as gone.
 */
#include "game/shop/ShopPopupScreen.h"

#include "game/core/define/Mouko.h"
#include "game/core/define/Text.h"
#include "game/framework/Common.h"
#include "game/framework/component/Hold.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/framework/popup/SelectPopUp.h"
#include "game/framework/window/WindowManager.h"
#include "game/shop/ShopData.h"
#include "game/shop/bell/BellShopPopup.h"
#include "game/shop/bell/BellShopUnlockPopup.h"
#include "game/shop/bell/BellShopUpdatePopup.h"
#include "game/shop/confirm/ShopConfirmPopup.h"
#include "game/shop/consume/Currency.h"
#include "game/shop/goods/FloatShopPopup.h"
#include "game/shop/goods/ShopPopup.h"
#include "game/shop/payment/PaymentAgreementPopup.h"
#include "game/shop/payment/PaymentAlertPopup.h"
#include "game/shop/payment/PaymentBirthdayInputPopup.h"

REGISTER(ShopPopupScreen);

namespace {

// Jewels, arena points and bells are dealt with in ShowErrorPopup before this is asked. Any other
// kind without a text of its own gets the general one.
const char* ShortageText(const std::string& moukoKind) {
  if (moukoKind == Define::Mouko::Kind::Medal) return "メダルが不足しています。";
  if (moukoKind == Define::Mouko::Kind::Tear) return "悪魔の涙が不足しています。";
  if (moukoKind == Define::Mouko::Kind::TeamPoint) return "チームポイントが不足しています。";
  return "アイテムが不足しています。";
}

// The callback shares the Hold, which therefore outlives this function and keeps the screen dark
// until the transit has been asked for.
void GoToPointShop() {
  auto dark = std::make_shared<Hold>(Common::PopUp().HoldDark());  // a frame passes before the shop comes
  auto open = [dark] {
    Common::Window().Transit(TransitionCode(Define::Shop::TransitionCode::PointShop));
    dark->Release();
  };
  Common::PopUp().HideAll({Common::PopUp(), open});
}

}  // namespace

void ShopPopupScreen::OnInitialization() {
  // WatchShops reads the popups' fields, so it has to wait until the making is done.
  auto finish = [this] {
    WatchShops();
    Show();
    SetIsReady(true);
  };
  AddTaskList(
      Making(ShopPopup, FloatShopPopup, PaymentAlertPopup, BellShopPopup, ShopConfirmPopup, PaymentAgreementPopup,
             BellShopUpdatePopup, BellShopUnlockPopup, BellShopExplainPopup, PaymentBirthdayInputPopup),
      {*this, finish});
}

void ShopPopupScreen::WatchShops() {
  // The order counts: if both other lists are open when one hides, the earlier one here becomes
  // current.
  const std::vector<engine::Ref<GoodsListPopup>> shops{ShopPopup, FloatShopPopup, BellShopPopup};
  for (auto& shop : shops) {
    shop->OnCancelAsObservable().Subscribe(*this, [this] { _onCancelSubject.Next(); });
    // The list is captured by value, since the local one is gone by the time a popup hides.
    shop->HideObservable().Subscribe(*this, [=, this] {
      auto below = std::ranges::find_if(shops, [&](auto& other) { return other != shop && other->IsOpen(); });
      // If a float shop hides over an open ordinary one, the ordinary one takes over and nothing
      // is reported.
      below == shops.end() ? _onShopGoneSubject.Next() : (*below)->BecomeCurrent();
    });
  }
}

// Chooses by the same rule as ShopData::GoodsListOf, so a new kind must go to the matching popup
// and list in both. The id and kind are set before Show, so the popup knows its shop when it
// opens.
void ShopPopupScreen::ShowPopup(const std::string& id, Define::Shop::ShopKind kind) {
  engine::Ref<GoodsListPopup> popUp = ShopPopup;
  if (ShopData::IsFloatShop(kind)) popUp = FloatShopPopup;
  if (kind == Define::Shop::ShopKind::Bell) popUp = BellShopPopup;
  Common::PopUp().Custom(popUp).SetShopId(id).SetShopKind(kind).Show();
}

// Only a lack of jewels comes with a way to get more; for the rest a message has to do.
void ShopPopupScreen::ShowErrorPopup(const std::string& moukoKind) {
  if (moukoKind == Define::Mouko::Kind::Jewel) {
    OpenPointShopWithConfirm();
  } else if (moukoKind == Define::Mouko::Kind::ArenaPoint) {
    Common::PopUp().ErrorWithKey(Define::Shop::TextKey::NotEnoughSabbathPError).Show();
  } else if (moukoKind == Define::Mouko::Kind::Bell) {
    Common::PopUp().ErrorWithKey(Define::Shop::TextKey::NotEnoughBellError).Show();
  } else {
    Common::PopUp().Info(ShortageText(moukoKind)).Show();
  }
}

// GoToPointShop is handed over and not called here, so the popups stay until OfferJewels runs it.
void ShopPopupScreen::OpenPointShopWithConfirm() { Currency::OfferJewels(GoToPointShop); }
