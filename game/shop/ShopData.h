#pragma once
#include "game/framework/component/DataBase.h"
#include "game/shop/fwd.h"

class ShopData : public DataBase {
public:
  engine::Rx<engine::Rec<CorvaneServer::ShopFirstScreenResponse>> ShopFirstScreenResponse;
  engine::Rx<ShopGoodsList> ShopGoodsListResponse;
  engine::Rx<ShopGoodsList> FloatShopGoodsListResponse;
  engine::Rx<ShopGoodsList> BellShopGoodsListResponse;
  engine::Rx<bool> HasExpiredBellShop;
  // The shop that is open.
  Define::Shop::ShopKind CurrentShopKind{};
  std::string CurrentShopId;

  static bool IsFloatShop(Define::Shop::ShopKind kind);
  // That of the three which shops of this kind use.
  engine::Rx<ShopGoodsList>& GoodsListOf(Define::Shop::ShopKind kind);
  FIELDS_ON(DataBase)
};
