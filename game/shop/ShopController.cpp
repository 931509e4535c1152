/*
 * Sends the shop's requests and stores their answers in ShopData. Each goods list passes through
 * Keep, which renews the player's amounts first and then the list for that kind of shop. A
 * purchase brings no list, so its popup is followed by a reload. Reloading, renewing the bell shop
 * and unlocking a slot read CurrentShopKind and CurrentShopId, which must be set by then.
 */
#include "game/shop/ShopController.h"

#include "engine/math/Numbers.h"
#include "game/boot/AnalyticsTrackHelper.h"
#include "game/card/core/CardController.h"
#include "game/card/core/CardHost.h"
#include "game/core/GenericUtility.h"
#include "game/core/TextManager.h"
#include "game/core/define/Name.h"
#include "game/core/define/Text.h"
#include "game/data/DataManager.h"
#include "game/data/UserDataHolder.h"
#include "game/framework/Common.h"
#include "game/framework/popup/InfoPopUp.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/framework/window/WindowManager.h"
#include "game/net/records/Cards.h"
#include "game/net/records/Gacha.h"
#include "game/net/records/Shops.h"
#include "game/shop/ShopData.h"
#include "game/shop/ShopPopupScreen.h"
#include "game/shop/ShopWindow.h"
#include "game/shop/bell/BellShopPopup.h"
#include "game/shop/payment/MobilePurchaseManager.h"

REGISTER(ShopController);

namespace {

// The window behind the shop may list dresses and runes, to which the new ones belong.
void RenewListsBelow() {
  engine::Ref<CardController> cards = CardHost::Controller(Common::Window().CurrentWindow());
  // A window without a card controller has no such lists.
  if (!cards) return;
  cards->GetCardList();
  cards->GetRuneList();
}

}  // namespace

// From "shop/3/3_1" the parameters are "3" and "3_1", which gives kind 3 with the id "3_1". With
// "shop/3" the id is missing, and with "shop/x/3_1" the kind is no number: both give none. The
// number itself is not compared with the known kinds.
std::optional<ShopController::ShopAddress> ShopController::TryParseShopTransitionCode(const std::string& code) {
  std::vector<std::string> params = TransitionCode(code).Params;
  if (params.size() < 2 || params[1].empty()) return {};
  std::optional<int> kind = engine::ParseInt(params[0]);
  if (!kind) return {};
  return ShopAddress{Define::Shop::ShopKind{*kind}, params[1]};
}

ShopData& ShopController::Data() { return ShopWindow::Of(*this).ShopData(); }

void ShopController::GetShopFirstScreen() {
  // ShopData gets a copy of its own, apart from the record in the answer.
  _shopApi.GetShopFirstScreen().Subscribe(
      *this, [this](const auto& shops) { Data().ShopFirstScreenResponse.SetForced(GenericUtility::DeepCopy(shops)); });
}

// Adds the storing to the call and hands the call back, so that a caller can follow the same
// request. The list goes where shopKind says, even if another shop has been opened before the
// answer comes.
ShopApi::ListCall ShopController::Keep(const ShopApi::ListCall& call, Define::Shop::ShopKind shopKind) {
  return call.OnAnswer(*this, [=, this](const ShopGoodsList& list) {
    // Before the list, whose cells compare their prices with these.
    for (auto& own : list->OwnItemExtResponseList) {
      // The server sends the amounts that the player now owns, so they replace the old ones and
      // are not added to them.
      Common::Data().User().SetCurrentExtUserAmount(own->MoukoKind, own->MoukoId, own->OwnAmount);
    }
    Data().GoodsListOf(shopKind).SetForced(GenericUtility::DeepCopy(list));
  });
}

ShopApi::ListCall ShopController::GetShopGoodsList(Define::Shop::ShopKind shopKind, const std::string& shopId) {
  return Keep(_shopApi.GetShopGoodsList({static_cast<int>(shopKind), shopId}), shopKind);
}

// Takes the shop that is open at the time of the call, which need not be the one where a purchase
// began.
ShopApi::ListCall ShopController::ReloadShopGoodsList() {
  return GetShopGoodsList(Data().CurrentShopKind, Data().CurrentShopId);
}

void ShopController::UpdateBellShopGoods() {
  // The request names the open shop, but the answer goes into the bell list whatever
  // CurrentShopKind says.
  Keep(_shopApi.UpdateBellShopGoods({static_cast<int>(Data().CurrentShopKind), Data().CurrentShopId}),
       Define::Shop::ShopKind::Bell);
}

void ShopController::UnlockSlot(const std::string& slotId) {
  Keep(_shopApi.UnlockSlot({static_cast<int>(Data().CurrentShopKind), Data().CurrentShopId, slotId}),
       Define::Shop::ShopKind::Bell);
}

void ShopController::UpdateBellShopWhenExpired() {
  Common::PopUp().Info(Define::Shop::BellShopExpiredText, [] { Common::PopUp().HideAll(); }).Show();
}

void ShopController::PurchaseShopGoods(Define::Shop::ShopKind shopKind, const std::string& shopId, int amount,
                                       const ShopGoods& goods, const std::string& confirmPopupText) {
  bool isInBellShop = ShopWindow::Of(*this).ShopPopupScreen().BellShopPopup->SceneObject()->IsActive();
  if (isInBellShop && Data().HasExpiredBellShop.Value()) UpdateBellShopWhenExpired();
  _shopApi.PurchaseShopGoods({static_cast<int>(shopKind), shopId, goods->ShopGoodsId, amount})
      .Subscribe(*this, [=, this] {
        ShowPurchased(goods, amount, confirmPopupText);
        // The two enums are converted by number, so their values have to stay the same.
        AnalyticsTrackHelper().PurchaseShopGoods(static_cast<CorvaneServer::ShopKind>(shopKind));
      });
}

// Needs goods with a PaymentApiParameter, which holds the item's id. Unlike PurchaseShopGoods it
// returns the call, so the caller can act on how it ends.
ApiCall<> ShopController::PurchasePaymentShopGoods(const std::string& paymentId, int amount, const ShopGoods& goods) {
  return Common::MobilePurchase()
      .Credit({goods->PaymentApiParameter->ItemId, paymentId, amount})
      .OnAnswer(*this, [=, this] {
        AnalyticsTrackHelper().PurchasePayment(goods);
        ShowPurchased(goods, amount, "");
      });
}

// The message is the name, the count if above 1, and the text. Three of "Potion" give "Potionx3"
// and then the text, one gives "Potion" and the text. An empty text is replaced by the shop's
// usual one, and if that is missing too, nothing is added.
void ShopController::ShowPurchased(const ShopGoods& goods, int amount, const std::string& text) {
  std::string message = goods->GoodsName + (amount > 1 ? "x" + std::to_string(amount) : "");
  message +=
      text.empty() ? TextManager::Get(Define::Name::Master::ShopText, Define::Shop::TextKey::Buy).value_or("") : text;
  // What was bought can change the goods on offer as well as the cards and runes in the window
  // behind.
  auto renew = [this] {
    ReloadShopGoodsList();
    RenewListsBelow();
  };
  Common::PopUp().Info(message, {*this, renew}).Show();
}
