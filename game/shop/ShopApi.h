/*
 * The shop's requests to the game server, one method for each action. It keeps no state of its
 * own, so a caller may make one just for a single request.
 */
#pragma once
#include "game/net/ApiBase.h"

class ShopApi : public ApiBase {
public:
  using ListCall = ApiCall<CorvaneServer::ShopGetShopGoodsListResponse>;

  // The screen stays usable meanwhile.
  ApiCall<CorvaneServer::ShopFirstScreenResponse> GetShopFirstScreen() const;
  ListCall GetShopGoodsList(const CorvaneServer::ShopGetShopGoodsListRequest& request) const;
  // The header of their answers brings the new holdings.
  ApiCall<> PurchaseShopGoods(const CorvaneServer::ShopPurchaseShopGoodsRequest& request) const;
  ApiCall<> PurchasePaymentShopGoods(const CorvaneServer::PaymentExecuteRequest& request) const;
  // This and UnlockSlot answer with a goods list, which saves a second request.
  ListCall UpdateBellShopGoods(const CorvaneServer::ShopUpdateShopGoodsRequest& request) const;
  ListCall UnlockSlot(const CorvaneServer::ShopUnlockSlotRequest& request) const;
};
