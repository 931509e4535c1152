#pragma once
#include "server/shop/Shops.h"

// The bell shop's rows of goods are what its places are filled from: for each player, each day, and again for jewels.
namespace server {

// Whether the player has yet to see today's goods.
bool HasNewBellGoods(Call& call);
// Draws them when they are due.
ShopGetShopGoodsListResponse DescribeBellShop(Call& call, const ShopRow& shop);
void BuyBellGoods(Call& call, const ShopPurchaseShopGoodsRequest& request);

}  // namespace server
