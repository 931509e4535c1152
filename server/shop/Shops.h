#pragma once
#include <string>
#include <vector>

#include "engine/files/DateTime.h"
#include "game/core/define/Shop.h"
#include "game/net/records/Shops.h"
#include "server/core/tables/Thing.h"

namespace server {

// A weekly shop ends with each week and begins again; that for the start runs for a player's first days.
enum class ShopTerm { Always, Weekly, Start };
ENUM_NAMES(ShopTerm, Always, Weekly, Start)

inline constexpr engine::TimeSpan StartOfferLife{7, 0, 0, 0};

struct ShopRow {
  std::string Id;
  Define::Shop::ShopKind Kind{};
  std::string Title;
  bool IsBanner = false;
  ShopTerm Term = ShopTerm::Always;
  std::string Unlock;                   // a row of unlocks
  std::vector<std::string> Guidelines;  // rows of guidelines
  std::vector<Thing> Currencies;        // of a floating shop
  std::string Caution;

  std::string TransitionCode() const;
  // No time for one that has no end.
  engine::DateTime EndFor(Call& call) const;
  bool RunsFor(Call& call) const;
  void Check(const Catalogue& catalogue) const;
  FIELDS(Id, Kind, Title, IsBanner, Term, Unlock, Guidelines, Currencies, Caution)
};

struct ShopGoodsRow {
  std::string Id, Shop;
  std::vector<Thing> Contents;
  Thing Price;
  int FullPrice = 0;  // before a discount
  ShopGoodsResetKind Reset = ShopGoodsResetKind::NoLimit;
  int Limit = 0;
  std::string Catchphrase;
  bool IsAppeal = false;
  std::string Name, Picture, Description;  // empty: those of the first content
  bool IsPickup = false;                   // offered only in the week in which the gacha picks its card

  // Its id is then that of the store's product.
  bool IsForMoney() const { return Price.Kind == ThingKind::Money; }
  bool IsOffered(Call& call) const;
  // INT_MAX without a limit.
  int LeftFor(Call& call) const;
  void Check(const Catalogue& catalogue) const;
  FIELDS(Id, Shop, Contents, Price, FullPrice, Reset, Limit, Catchphrase, IsAppeal, Name, Picture, Description,
         IsPickup)
};

// Refuses an unknown shop, one that is locked and one that has ended.
const ShopRow& EnterShop(Call& call, int shopKind, const std::string& shopId);
std::vector<const ShopGoodsRow*> GoodsOf(Call& call, const ShopRow& shop);
// It runs, and something in it is left for this player.
bool HasAnythingLeft(Call& call, const ShopRow& shop);
// The contents of what was paid at that time. Counts for the limit and for missions.
void HandOver(Call& call, const ShopGoodsRow& goods, int amount, engine::DateTime time);

Rec<ShopConsumeMoukoListItemResponse> DescribePrice(const Catalogue& catalogue, const Thing& price);
ShopGoodsResponse DescribeGoods(const Catalogue& catalogue, const ShopGoodsRow& goods, int left);

}  // namespace server
