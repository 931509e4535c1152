#pragma once
#include "game/framework/popup/PopUp.h"
#include "game/shop/fwd.h"

// The picture and the name of goods, and nothing to buy.
class ShopGoodsDetailPopup : public PopUp {
public:
  ShopGoodsDetailPopup& SetData(const ShopGoods& goods);

private:
  engine::Ref<ImageLoader> _itemThumbnail;
  engine::Ref<engine::TextGraphic> _goodsNameText;
  FIELDS_ON(PopUp, _itemThumbnail, _goodsNameText)
};
