/*
 * Answers the three shop requests: the list of shops, the goods of one shop, and a purchase. Both
 * requests about one shop pass EnterShop first, so a locked, ended or mismatched shop is refused
 * before anything is described or paid. A shop of the Bell kind is then handed to functions of its
 * own, while the others are served from the rows of shop goods. The action table near the end ties
 * each route to its function, and a last entry adds purchases to the "veteran" situation.
 */
#include "game/core/define/Api.h"
#include "game/net/records/Common.h"
#include "game/net/records/Gacha.h"
#include "server/core/Action.h"
#include "server/core/Call.h"
#include "server/core/Situation.h"
#include "server/core/player/Counters.h"
#include "server/core/player/Inventory.h"
#include "server/core/player/Progress.h"
#include "server/shop/BellShop.h"

namespace server {

namespace {

bool IsBellShop(const ShopRow& shop) { return shop.Kind == Define::Shop::ShopKind::Bell; }

ShopFirstScreenInformationResponse DescribeEntrance(Call& call, const ShopRow& shop) {
  CommonButtonResponse button{.StateKind = CommonButtonStateKind::Enabled, .TransitionCode = shop.TransitionCode()};
  // The lock goes before the term: a weekly shop that is still locked names the stage that opens
  // it, not the time it ends.
  if (!shop.Unlock.empty() && LockUntilUnlocked(call, shop.Unlock, button)) {
    button.GuideText = call.Catalogue.Text("shop.locked", {StageThatUnlocks(call.Catalogue, shop.Unlock)});
  } else if (shop.Term != ShopTerm::Always) {
    button.GuideText = call.Catalogue.Text("shop.until", {shop.EndFor(call).Format("MM/dd HH:mm")});
  }
  if (IsBellShop(shop) && HasNewBellGoods(call)) button.BannerText = call.Catalogue.Text("shop.new_goods");
  return {static_cast<int>(shop.Kind), shop.IsBanner ? 2 : 1, "ui--banner--shop--" + shop.Id,
          Rec<CommonButtonResponse>::New(button), TimeText(shop.EndFor(call))};
}

ShopFirstScreenResponse ListShops(Call& call) {
  ShopFirstScreenResponse answer;
  for (const ShopRow& shop : call.Catalogue.All<ShopRow>()) {
    // HasAnythingLeft covers both the term and the limits, so the start shop leaves the list when
    // its days are over or when it is bought out. Locked shops stay listed with a disabled button.
    if (shop.Term == ShopTerm::Start && !HasAnythingLeft(call, shop)) continue;
    answer.ShopInformationList.push_back(Rec<ShopFirstScreenInformationResponse>::New(DescribeEntrance(call, shop)));
  }
  return answer;
}

// The client shows a floating shop's end as it is sent.
void DescribeFloating(Call& call, const ShopRow& shop, ShopGetShopGoodsListResponse& list) {
  // Replaces the end that ListShopGoods has already set, so this has to run after the list is
  // created.
  if (shop.Term != ShopTerm::Always) list.EndDateTime = shop.EndFor(call).Format("yyyy/MM/dd HH:mm");
  list.Caution = shop.Caution;
  for (const Thing& currency : shop.Currencies) {
    Rec<CommonItemResponse> own = DescribeOwned(call, currency);
    list.OwnItemExtResponseList.push_back(Rec<GachaOwnItemExtResponse>::New(
        {own->Name, own->Description, own->MoukoKind, own->MoukoId, own->Amount, own->Amount, own->IconAssetName}));
  }
}

ShopGetShopGoodsListResponse ListShopGoods(Call& call, const ShopGetShopGoodsListRequest& request) {
  const ShopRow& shop = EnterShop(call, request.ShopKind, request.ShopId);
  if (IsBellShop(shop)) return DescribeBellShop(call, shop);
  ShopGetShopGoodsListResponse list{.ShopTitle = shop.Title, .EndDateTime = TimeText(shop.EndFor(call))};
  if (shop.Term == ShopTerm::Start) list.StartDashShopEndDateTime = list.EndDateTime;
  for (const ShopGoodsRow* goods : GoodsOf(call, shop)) {
    list.ShopGoodsList.push_back(
        Rec<ShopGoodsResponse>::New(DescribeGoods(call.Catalogue, *goods, goods->LeftFor(call))));
  }
  for (const std::string& page : shop.Guidelines) {
    std::string title = call.Catalogue.Text("shop.guideline." + page);
    list.GuidelinesButtonList.push_back(
        Rec<ShopGuidelinesButtonResponse>::New({title, title, call.Catalogue.Page("shop/" + page)}));
  }
  if (!shop.Currencies.empty()) DescribeFloating(call, shop, list);
  return list;
}

void BuyShopGoods(Call& call, const ShopPurchaseShopGoodsRequest& request) {
  const ShopRow& shop = EnterShop(call, request.ShopKind, request.ShopId);
  // Stands before the branch so that it holds for both sorts of shop. Without it, -1 would pass
  // the comparison with what is left, and the price would be multiplied by a negative number.
  Require(request.Amount >= 1, "no such amount");
  if (IsBellShop(shop)) return BuyBellGoods(call, request);
  const ShopGoodsRow& goods = call.Catalogue.Get<ShopGoodsRow>(request.ShopGoodsId);
  // The goods id comes from the request by itself. Unless it is matched with the shop just
  // entered, goods of a locked shop could be bought through an open one.
  Require(goods.Shop == shop.Id && !goods.IsForMoney(), "those goods are not sold here");
  Require(goods.IsOffered(call), ErrorCodeKind::OutOfTerm);
  // Goods without a limit have INT_MAX left, so no amount fails here.
  Require(request.Amount <= goods.LeftFor(call), "sold out");
  // Payment comes before the handover, so a player who cannot pay is refused before anything is
  // granted or counted.
  Spend(call, goods.Price.Times(request.Amount));
  HandOver(call, goods, request.Amount, call.Now);
}

const ActionTable shopActions{
    {Define::Api::ShopAction::Root, ListShops},
    {Define::Api::ShopAction::GetShopGoodsList, ListShopGoods},
    {Define::Api::ShopAction::PurchaseShopGoods, BuyShopGoods},
};

// The keys must match what CounterOf in Shops.cpp builds, "goods:" and the id, or these purchases
// would not lower what is left.
const SituationShare veteranCustomer({.Of = "veteran", .Build = [](Call& call) {
                                        Count(call, "goods:arena_rainbow");
                                        Count(call, "goods:arena_silver");
                                      }});

}  // namespace

}  // namespace server
