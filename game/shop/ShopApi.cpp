/*
 * Turns each shop action into a post to the game server and returns the call. Nothing is stored
 * here: ShopController puts the lists that come back into ShopData.
 */
#include "game/shop/ShopApi.h"

#include "game/core/define/Api.h"
#include "game/net/Server.h"
#include "game/net/records/Shops.h"

namespace ShopAction = Define::Api::ShopAction;

ApiCall<CorvaneServer::ShopFirstScreenResponse> ShopApi::GetShopFirstScreen() const {
  return Server().SetForceInteraction(true).Post(ShopAction::Root);
}

ShopApi::ListCall ShopApi::GetShopGoodsList(const CorvaneServer::ShopGetShopGoodsListRequest& request) const {
  return Server().Post(ShopAction::GetShopGoodsList, request);
}

ApiCall<> ShopApi::PurchaseShopGoods(const CorvaneServer::ShopPurchaseShopGoodsRequest& request) const {
  // This answer holds no goods, so whoever buys must ask for the list again to see what has
  // changed.
  return Server().Post(ShopAction::PurchaseShopGoods, request);
}

ApiCall<> ShopApi::PurchasePaymentShopGoods(const CorvaneServer::PaymentExecuteRequest& request) const {
  return Server().Post(ShopAction::PurchasePaymentShopGoods, request);
}

ShopApi::ListCall ShopApi::UpdateBellShopGoods(const CorvaneServer::ShopUpdateShopGoodsRequest& request) const {
  // The answer has the same form as that of GetShopGoodsList, so both can be stored in the same
  // way.
  return Server().Post(ShopAction::UpdateShopGoods, request);
}

ShopApi::ListCall ShopApi::UnlockSlot(const CorvaneServer::ShopUnlockSlotRequest& request) const {
  return Server().Post(ShopAction::UnlockSlot, request);
}
