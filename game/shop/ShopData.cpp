/*
 * Sorts the kinds of shop onto three observed lists, so that an ordinary, a float and a bell shop
 * can hold their goods side by side.
 */
#include "game/shop/ShopData.h"

#include "game/net/records/Shops.h"

REGISTER(ShopData);

bool ShopData::IsFloatShop(Define::Shop::ShopKind kind) {
  return kind == Define::Shop::ShopKind::Seal || kind == Define::Shop::ShopKind::SelectTicket;
}

engine::Rx<ShopGoodsList>& ShopData::GoodsListOf(Define::Shop::ShopKind kind) {
  if (kind == Define::Shop::ShopKind::Bell) return BellShopGoodsListResponse;
  return IsFloatShop(kind) ? FloatShopGoodsListResponse : ShopGoodsListResponse;
}
