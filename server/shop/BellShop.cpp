/*
 * Fills a shelf of goods for each player, sells each place once, and takes payment for a new draw
 * or for opening a locked place. The shelf is the state that all of it shares: its day and rows
 * are held against the calendar and the catalogue to tell whether a draw is due. Describing the
 * shop makes that draw, and both paid actions end in the description. Buying and paying for an
 * update are refused while a draw is due, so the list has to be fetched first.
 */
#include "server/shop/BellShop.h"

#include <algorithm>

#include "game/core/define/Api.h"
#include "server/core/Action.h"
#include "server/core/Call.h"
#include "server/core/player/Inventory.h"

namespace server {

namespace {

Thing BellUpdatePrice(const Catalogue& catalogue) { return Things::Jewels(catalogue.Number("shop.bell_update_price")); }

struct BellSlotRow {
  std::string Id;
  std::vector<Thing> Prices;  // one for a place that is locked at first
  FIELDS(Id, Prices)
};
const Table<BellSlotRow> bellSlotTable("shop/bell_slots");

struct BellShelf {
  struct Place {
    std::string SlotId, GoodsId;
    bool IsSold = false;
    FIELDS(SlotId, GoodsId, IsSold)
  };

  // A shelf that was never filled matches no day of the calendar, which makes the first visit
  // draw.
  int Day = -1;
  int Draws = 0;
  std::vector<Place> Places;
  // A new draw clears the places but not this, so a place that was paid for stays open.
  std::vector<std::string> OpenedSlots;

  // As the client knows them: no two draws share one.
  std::string IdOf(const Place& place) const { return std::to_string(Draws) + "_" + place.SlotId; }
  bool IsOpen(const BellSlotRow& slot) const {
    return slot.Prices.empty() || std::ranges::count(OpenedSlots, slot.Id) > 0;
  }
  FIELDS(Day, Draws, Places, OpenedSlots)
};

void DrawBellGoods(Call& call, const ShopRow& shop) {
  std::vector<const ShopGoodsRow*> pool = GoodsOf(call, shop);
  // Shuffling once and then taking from the front keeps the same row from filling two places.
  call.Dice().Shuffle(pool);
  BellShelf& shelf = call.Edit<BellShelf>();
  shelf.Day = call.Calendar.Day;
  shelf.Draws++;
  shelf.Places.clear();
  for (const BellSlotRow& slot : call.Catalogue.All<BellSlotRow>()) {
    // The number of places so far is also the index of the next goods. With five goods and eight
    // slots the last three slots get no place.
    if (shelf.Places.size() < pool.size()) shelf.Places.push_back({slot.Id, pool[shelf.Places.size()]->Id});
  }
}

ShopGoodsResponse DescribePlace(Call& call, const BellShelf::Place& place) {
  const BellShelf& shelf = call.Mine<BellShelf>();
  const BellSlotRow& slot = call.Catalogue.Get<BellSlotRow>(place.SlotId);
  // This stands for a locked place; an open one replaces the whole record below.
  ShopGoodsResponse record{.CatchphraseText = call.Catalogue.Text("shop.locked_slot")};
  if (shelf.IsOpen(slot)) {
    // A copy, because the reset and the limit are changed for this shelf only: each place sells
    // once, whatever the row says.
    ShopGoodsRow goods = call.Catalogue.Get<ShopGoodsRow>(place.GoodsId);
    goods.Reset = ShopGoodsResetKind::BuyUp;
    goods.Limit = 1;
    record = DescribeGoods(call.Catalogue, goods, place.IsSold ? 0 : 1);
  } else {
    // A locked slot has a price, since one without any counts as open.
    record.ItemSlot.Edit().UnlockConsumeMouko = DescribePrice(call.Catalogue, slot.Prices.front());
  }
  // Set last, because describing the goods overwrites the whole record.
  record.ShopGoodsId = shelf.IdOf(place);
  record.ItemSlot.Edit().SlotId = slot.Id;
  record.ItemSlot.Edit().IsUnlocked = shelf.IsOpen(slot);
  return record;
}

const ShopRow& EnterBellShop(Call& call, int shopKind, const std::string& shopId) {
  const ShopRow& shop = EnterShop(call, shopKind, shopId);
  // Otherwise a request that names another kind of shop would put that shop's goods on this shelf.
  Require(shop.Kind == Define::Shop::ShopKind::Bell, "that is no bell shop");
  return shop;
}

ShopGetShopGoodsListResponse UpdateBellGoods(Call& call, const ShopUpdateShopGoodsRequest& request) {
  const ShopRow& shop = EnterBellShop(call, request.ShopKind, request.ShopId);
  Require(!HasNewBellGoods(call), ErrorCodeKind::ShopBellShopUpdated);  // nobody pays for what is due
  Spend(call, BellUpdatePrice(call.Catalogue));
  DrawBellGoods(call, shop);
  return DescribeBellShop(call, shop);
}

ShopGetShopGoodsListResponse UnlockBellSlot(Call& call, const ShopUnlockSlotRequest& request) {
  const ShopRow& shop = EnterBellShop(call, request.ShopKind, request.ShopId);
  const BellSlotRow& slot = call.Catalogue.Get<BellSlotRow>(request.SlotId);
  // This also keeps slots without a price away from the front() below.
  Require(!call.Mine<BellShelf>().IsOpen(slot), "that place is open");
  Spend(call, slot.Prices.front());
  // The goods were drawn along with the rest, so opening a place shows what already lies there,
  // unless a draw is due.
  call.Edit<BellShelf>().OpenedSlots.push_back(slot.Id);
  return DescribeBellShop(call, shop);
}

const ActionTable bellShopActions{
    {Define::Api::ShopAction::UpdateShopGoods, UpdateBellGoods},
    {Define::Api::ShopAction::UnlockSlot, UnlockBellSlot},
};

}  // namespace

// Also when a row of the shelf has been taken out.
bool HasNewBellGoods(Call& call) {
  const BellShelf& shelf = call.Mine<BellShelf>();
  auto lacksRow = [&](const BellShelf::Place& place) {
    return !call.Catalogue.Find<BellSlotRow>(place.SlotId) || !call.Catalogue.Find<ShopGoodsRow>(place.GoodsId);
  };
  // A place whose row is gone could be neither described nor sold, so the whole shelf is drawn
  // anew.
  return shelf.Day != call.Calendar.Day || std::ranges::any_of(shelf.Places, lacksRow);
}

ShopGetShopGoodsListResponse DescribeBellShop(Call& call, const ShopRow& shop) {
  if (HasNewBellGoods(call)) DrawBellGoods(call, shop);
  ShopGetShopGoodsListResponse list{.ShopTitle = shop.Title};
  for (const BellShelf::Place& place : call.Mine<BellShelf>().Places) {
    list.ShopGoodsList.push_back(Rec<ShopGoodsResponse>::New(DescribePlace(call, place)));
  }
  list.BellShopInfo.Edit() = {TimeText(call.Calendar.DayEnd),
                              DescribePrice(call.Catalogue, BellUpdatePrice(call.Catalogue))};
  return list;
}

void BuyBellGoods(Call& call, const ShopPurchaseShopGoodsRequest& request) {
  BellShelf& shelf = call.Edit<BellShelf>();
  // The id holds the number of the draw: what was "7_a" is "8_a" after the next one, so an id from
  // an old list finds no place.
  auto place = std::ranges::find(shelf.Places, request.ShopGoodsId, [&](auto& one) { return shelf.IdOf(one); });
  Require(!HasNewBellGoods(call) && place != shelf.Places.end(), ErrorCodeKind::ShopBellShopUpdated);
  // Both rows behind the place exist here, as HasNewBellGoods has just looked for them.
  Require(shelf.IsOpen(call.Catalogue.Get<BellSlotRow>(place->SlotId)), "that place is locked");
  Require(!place->IsSold && request.Amount == 1, "sold out");
  place->IsSold = true;
  const ShopGoodsRow& goods = call.Catalogue.Get<ShopGoodsRow>(place->GoodsId);
  Spend(call, goods.Price);
  HandOver(call, goods, 1, call.Now);
}

}  // namespace server
