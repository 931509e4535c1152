/*
 * Decides when a shop runs, what it offers and how much a player may still buy, and describes
 * goods for the client. EnterShop is the gate for a request, GoodsOf and LeftFor then say what
 * there is, and HandOver gives out what was paid. Limits keep no state of their own: HandOver
 * counts purchases under a key for the goods, and LeftFor reads that counter over the reset
 * period. The Check methods hold the rules for rows on which the other functions rely.
 */
#include "server/shop/Shops.h"

#include <algorithm>
#include <climits>

#include "game/core/define/Transition.h"
#include "game/net/records/Common.h"
#include "server/core/Call.h"
#include "server/core/player/Counters.h"
#include "server/core/player/Inventory.h"
#include "server/core/player/Players.h"
#include "server/core/player/Progress.h"
#include "server/core/tables/CardRow.h"
#include "server/gacha/Machine.h"

namespace server {

namespace {

const Table<ShopRow> shopTable("shop/shops");
const Table<ShopGoodsRow> shopGoodsTable("shop/goods");

// Limits hang on this key. With another prefix, purchases already counted would not be found and
// the limits would start afresh.
std::string CounterOf(const ShopGoodsRow& goods) { return "goods:" + goods.Id; }

Period PeriodOf(ShopGoodsResetKind reset) {
  switch (reset) {
    case ShopGoodsResetKind::Day:
      return Period::Day;
    case ShopGoodsResetKind::Week:
      return Period::Week;
    case ShopGoodsResetKind::Month:
      return Period::Month;
    // Taken by a limit that does not return. LeftFor answers for NoLimit before it gets here.
    default:
      return Period::Ever;
  }
}

}  // namespace

std::string ShopRow::TransitionCode() const {
  // The start shop, for instance, gives "shop/10/10_1".
  return std::string(Define::TransitionCode::Root::Shop) + "/" + std::to_string(static_cast<int>(Kind)) + "/" + Id;
}

// The start offer ends by the player's own clock, the weekly one by the calendar. Min stands for
// no end, so look at the term before comparing with it.
engine::DateTime ShopRow::EndFor(Call& call) const {
  if (Term == ShopTerm::Start) return call.Mine<Account>().StartTime + StartOfferLife;
  return Term == ShopTerm::Weekly ? call.Calendar.WeekEnd : engine::DateTime::Min;
}

// The term has to be asked first: the end of an Always shop is Min, and no present time lies
// before that.
bool ShopRow::RunsFor(Call& call) const { return Term == ShopTerm::Always || call.Now < EndFor(call); }

void ShopRow::Check(const Catalogue& catalogue) const {
  for (const std::string& page : Guidelines) catalogue.Page("shop/" + page);
}

bool ShopGoodsRow::IsOffered(Call& call) const {
  // A pickup is known by its first content alone, so the card must stand first in the row.
  return !IsPickup || Contents.front() == Things::Card(PickupCardOf(call).Id);
}

int ShopGoodsRow::LeftFor(Call& call) const {
  if (Reset == ShopGoodsResetKind::NoLimit) return INT_MAX;
  // The count can exceed the limit, for instance when a row's limit goes from 5 to 3 after 4
  // purchases. Then -1 becomes 0, which DescribeGoods needs, as it takes exactly 0 for sold out.
  return std::max(Limit - CountOf(call, CounterOf(*this), PeriodOf(Reset)), 0);
}

void ShopGoodsRow::Check(const Catalogue& catalogue) const {
  const ShopRow& shop = catalogue.Get<ShopRow>(Shop);
  Require(!Contents.empty() && Price.Amount >= 1, "goods need contents and a price");
  // Both or neither: a daily reset with limit 0 is refused, and so is NoLimit with limit 3.
  Require((Reset == ShopGoodsResetKind::NoLimit) == (Limit == 0), "a limit needs its period and its number");
  // Zero means no discount. Any other full price lies above the price, so the percentage in
  // DescribeGoods is not negative.
  Require(FullPrice == 0 || FullPrice > Price.Amount, "a discount lowers the price");
  Require(!IsForMoney() || shop.Kind == Define::Shop::ShopKind::Point || shop.Kind == Define::Shop::ShopKind::StartDash,
          "that shop takes no money");
}

const ShopRow& EnterShop(Call& call, int shopKind, const std::string& shopId) {
  const ShopRow& shop = call.Catalogue.Get<ShopRow>(shopId);
  Require(static_cast<int>(shop.Kind) == shopKind, "that shop is of another kind");
  // The lock is checked before the term, so a shop that is both locked and over is refused as
  // locked.
  if (!shop.Unlock.empty()) RequireUnlocked(call, shop.Unlock);
  Require(shop.RunsFor(call), ErrorCodeKind::OutOfTerm);
  return shop;
}

// Goods that are sold out stay in, since the client shows them as such. The pointers lead into the
// catalogue's own rows and are not copies.
std::vector<const ShopGoodsRow*> GoodsOf(Call& call, const ShopRow& shop) {
  std::vector<const ShopGoodsRow*> offered;
  for (const ShopGoodsRow& goods : call.Catalogue.All<ShopGoodsRow>()) {
    if (goods.Shop == shop.Id && goods.IsOffered(call)) offered.push_back(&goods);
  }
  return offered;
}

bool HasAnythingLeft(Call& call, const ShopRow& shop) {
  auto isLeft = [&](const ShopGoodsRow* goods) { return goods->LeftFor(call) > 0; };
  return shop.RunsFor(call) && std::ranges::any_of(GoodsOf(call, shop), isLeft);
}

// Takes no payment and checks no limit; the caller must have done both. The limit is counted at
// the given time, so a purchase belongs to the period in which it was paid, while Counter::Buy is
// counted without that time.
void HandOver(Call& call, const ShopGoodsRow& goods, int amount, engine::DateTime time) {
  for (const Thing& thing : goods.Contents) Grant(call, thing.Times(amount));
  if (goods.Reset != ShopGoodsResetKind::NoLimit) Count(call, CounterOf(goods), amount, time);
  Count(call, Counter::Buy, amount);
}

Rec<ShopConsumeMoukoListItemResponse> DescribePrice(const Catalogue& catalogue, const Thing& price) {
  return Rec<ShopConsumeMoukoListItemResponse>::New(
      {price.Kind, price.Id, price.Amount, price.Amount, IconOf(catalogue, price)});
}

// A card's own picture is made for its frame, which cuts it at the sides.
std::string PictureOf(const Catalogue& catalogue, const Thing& thing) {
  return thing.Kind == ThingKind::Card ? "ui--shop--dress--" + thing.Id : IconOf(catalogue, thing);
}

// What is left comes from the caller, so no player is needed here. The contents must not be empty,
// as the first one supplies the name, picture and description that the row leaves out.
ShopGoodsResponse DescribeGoods(const Catalogue& catalogue, const ShopGoodsRow& goods, int left) {
  std::vector<Rec<CommonItemResponse>> contents = Describe(catalogue, goods.Contents);
  const CommonItemResponse& first = *contents.front();
  auto ownOr = [](const std::string& own, const std::string& other) { return own.empty() ? other : own; };
  // Without a limit, left is INT_MAX and Limit is 0, so LeftLimitCount becomes 0. IsSoldOut looks
  // at left itself and stays false.
  ShopGoodsResponse record{.ShopGoodsId = goods.Id,
                           .GoodsAssetName = ownOr(goods.Picture, PictureOf(catalogue, goods.Contents.front())),
                           .GoodsName = ownOr(goods.Name, first.Name),
                           .ShopGoodsUiKind = ShopGoodsUiKind::Button1,
                           .ShopResetKind = goods.Reset,
                           .ConsumeMoukoList = {DescribePrice(catalogue, goods.Price)},
                           .ItemList = contents,
                           .LimitCount = goods.Limit,
                           .LeftLimitCount = std::min(left, goods.Limit),
                           .CatchphraseText = goods.Catchphrase,
                           .IsSoldOut = left == 0,
                           .SoldOutText = catalogue.Text("shop.sold_out." + std::string(engine::NameOf(goods.Reset))),
                           .IsAppeal = goods.IsAppeal,
                           .Description = ownOr(goods.Description, first.Description),
                           .RuneDetail = first.RuneDetail};
  // A set of several things has no single one to display, so the field stays unset.
  if (contents.size() == 1) record.DisplayMouko = contents.front();
  if (goods.FullPrice > 0) {
    // The percentage is rounded down: 250 lowered to 200 gives 50 * 100 / 250 = 20, and 300
    // lowered to 200 gives 33.
    record.ConsumeMoukoList.front().Edit().UndiscountedConsumeMoukoAmount = goods.FullPrice;
    record.DiscountText =
        catalogue.Text("shop.discount", {(goods.FullPrice - goods.Price.Amount) * 100 / goods.FullPrice});
  }
  // Stands after the record is built, because the name and description sent for payment are those
  // already chosen, with the first content's as a fallback.
  if (goods.IsForMoney()) {
    record.PaymentApiParameter.Edit() = {.ItemId = goods.Id,
                                         .ItemName = record.GoodsName,
                                         .UnitPrice = goods.Price.Amount,
                                         .Quantity = 1,
                                         .Description = record.Description};
  }
  return record;
}

}  // namespace server
