/*
 * Fills the popup from one goods record and returns it, so that the caller can go on chaining.
 */
#include "game/shop/goods/ShopGoodsDetailPopup.h"

#include "engine/text/TextGraphic.h"
#include "game/net/records/Shops.h"
#include "game/widgets/picture/ImageLoader.h"

REGISTER(ShopGoodsDetailPopup);

ShopGoodsDetailPopup& ShopGoodsDetailPopup::SetData(const ShopGoods& goods) {
  _goodsNameText->SetText(goods->GoodsName);
  _itemThumbnail->Load(goods->GoodsAssetName);
  return *this;
}
