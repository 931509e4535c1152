/*
 * Checks the shop rules by sending requests as a client does and comparing the answers with what
 * the player then owns. Each test begins with a named situation, whose amounts the expected
 * numbers build on, and then moves time, grants things or buys. The fixture's helpers build the
 * requests: some give back the described goods, others just the error code. The steps within a
 * test depend on each other, as purchases and the clock carry over until the next Begin.
 */
#include <climits>

#include "game/net/records/Common.h"
#include "game/net/records/Gacha.h"
#include "game/net/records/Home.h"
#include "game/net/records/Shops.h"
#include "server/RulesTest.h"
#include "server/core/player/Counters.h"
#include "server/core/player/GiftBox.h"
#include "server/core/player/HomeButtons.h"
#include "server/core/player/Inventory.h"

namespace server {
namespace {

class ShopRulesTest : public RulesTest {
protected:
  // Done is the enum's zero value. Invalid is what comes back here from a Require that has a text
  // and no code of its own.
  static constexpr ErrorCodeKind Done{}, Invalid = ErrorCodeKind::InvalidRequest;

  // The tests rely on ids made of the kind and "_1", so kind 3 is asked for as "3_1".
  static std::string IdOf(int kind) { return std::to_string(kind) + "_1"; }
  Rec<ShopGetShopGoodsListResponse> List(int kind) {
    return Ask("Shop/GetShopGoodsList", ShopGetShopGoodsListRequest{kind, IdOf(kind)}).ShopGetShopGoodsListResponse;
  }
  // Goods that are not on the list give an empty record.
  Rec<ShopGoodsResponse> Goods(int kind, const std::string& id) {
    Rec<ShopGetShopGoodsListResponse> list = List(kind);
    for (auto& goods : list->ShopGoodsList) {
      if (goods->ShopGoodsId == id) return goods;
    }
    return {};
  }
  ErrorCodeKind Buy(int kind, const std::string& id, int amount = 1) {
    return CodeOf("Shop/PurchaseShopGoods", ShopPurchaseShopGoodsRequest{kind, IdOf(kind), id, amount});
  }
  ErrorCodeKind Unlock(const std::string& slot) {
    return CodeOf("Shop/UnlockSlot", ShopUnlockSlotRequest{1, "1_1", slot});
  }
  ErrorCodeKind Update() { return CodeOf("Shop/UpdateShopGoods", ShopUpdateShopGoodsRequest{1, "1_1"}); }
  std::vector<int> OpenKinds() {
    std::vector<int> kinds;
    Response answer = Ask("Shop");
    for (auto& shop : answer.ShopFirstScreenResponse->ShopInformationList) {
      bool isOpen = shop->Button->StateKind == CommonButtonStateKind::Enabled;
      // Checks on the way that a shop has a text for being disabled exactly when it is closed.
      EXPECT_EQ(shop->Button->DisableInfoText.empty(), isOpen);
      if (isOpen) kinds.push_back(shop->ShopKind);
    }
    // Sorted so that the expected lists do not depend on the order of the rows.
    std::ranges::sort(kinds);
    return kinds;
  }
};

TEST_F(ShopRulesTest, ShopsOpenWithTheStoryAndTheStartOfferEnds) {
  Begin("settled");
  // Kinds 4, 6 and 7 are still locked here; the clears below open them.
  EXPECT_EQ(OpenKinds(), (std::vector{1, 2, 3, 5, 8, 9, 10}));
  EXPECT_EQ(CodeOf("Shop/GetShopGoodsList", ShopGetShopGoodsListRequest{4, "4_1"}), ErrorCodeKind::Unlock);
  Control(R"({"Clear": ["1_1_6", "2_1_6", "3_1_6"], "Grant": ["item_101:1*300"]})");
  for (int kind = 1; kind <= 10; kind++) EXPECT_FALSE(List(kind)->ShopGoodsList.empty()) << kind;
  // The offer lasts seven days from the account's start and RunsFor compares with <, so after
  // seven full days it is over. Shop 10 then drops out of the list.
  Pass(engine::TimeSpan::FromDays(7));
  EXPECT_EQ(OpenKinds(), (std::vector{1, 2, 3, 4, 5, 6, 7, 8, 9}));
  EXPECT_EQ(Buy(10, "start_set"), ErrorCodeKind::OutOfTerm);
}

TEST_F(ShopRulesTest, TheStartOfferTakesPaidJewelsAndLeavesHomeOnceBought) {
  Begin("regular");
  EXPECT_EQ(HomeButtonsOf(Player())->SpecialShop->CommonButtonResponse->TransitionCode, "shop/10/10_1");
  // The 3000 jewels that BuildRegular sets do not pay for the set; it takes the 300 paid ones
  // granted next.
  EXPECT_EQ(Buy(10, "start_set"), Invalid);
  Grant(Player(), Things::PaidJewels(300));
  EXPECT_EQ(Buy(10, "start_set"), Done);
  EXPECT_EQ(Owned(Player(), Things::Of(ThingKind::Ticket, 1)), 20);
  EXPECT_EQ(HomeButtonsOf(Player())->SpecialShop->IconAssetName, "");
  // EnterShop checks the term but not what is left, so the goods can still be asked for, as sold
  // out, after the shop has left home.
  EXPECT_TRUE(Goods(10, "start_set")->IsSoldOut);
}

TEST_F(ShopRulesTest, EachLimitStartsAnewOnTime) {
  struct Case {
    int Kind;
    const char *Id, *LastSecond;
    int Limit;
    bool Returns = true;
  };
  // The times are the last second before a limit returns. The weekly one turns at 05:00, the first
  // and third at midnight, and the rune must stay sold out even into the new year.
  for (Case c :
       {Case{3, "bell_booster", "2030-01-02 23:59:59", 1}, Case{7, "team_silver", "2030-01-07 04:59:59", 3},
        Case{4, "arena_ticket", "2030-01-31 23:59:59", 5}, Case{4, "arena_rune", "2030-12-31 23:59:59", 1, false}}) {
    SCOPED_TRACE(c.Id);
    Begin("veteran");
    // One more than the limit is refused as a whole. The next purchase takes the full limit, which
    // shows that the refusal counted nothing.
    EXPECT_EQ(Buy(c.Kind, c.Id, c.Limit + 1), Invalid);
    EXPECT_EQ(Buy(c.Kind, c.Id, c.Limit), Done);
    SetTime(c.LastSecond);
    Ask("Home");
    EXPECT_TRUE(Goods(c.Kind, c.Id)->IsSoldOut);
    EXPECT_EQ(Buy(c.Kind, c.Id), Invalid);
    Pass(engine::TimeSpan::FromSeconds(1));
    EXPECT_EQ(Goods(c.Kind, c.Id)->LeftLimitCount, c.Returns ? c.Limit : 0);
  }
}

TEST_F(ShopRulesTest, APurchaseTakesItsPriceAndARefusalNothing) {
  Begin("regular");
  // Zero and -1 stop at the first check on the amount.
  for (int amount : {0, -1, 61, INT_MAX}) EXPECT_EQ(Buy(3, "tea", amount), Invalid) << amount;
  EXPECT_EQ(Buy(2, "jewels_120"), Invalid);
  EXPECT_EQ(Buy(3, "bell_book"), Invalid);
  EXPECT_EQ(Buy(3, "nothing"), Invalid);
  // The shop exists, but its kind is not 3, which EnterShop refuses.
  EXPECT_EQ(CodeOf("Shop/GetShopGoodsList", ShopGetShopGoodsListRequest{3, "2_1"}), Invalid);
  EXPECT_EQ(Buy(3, "growth_pack", 2), Done);
  // 3000 jewels less two packs at 200 each leave 2600, so the refusals above cost nothing.
  EXPECT_EQ(Owned(Player(), Things::Jewels(1)), 2600);
  EXPECT_EQ(Owned(Player(), Things::Of(ThingKind::Book, 1)), 30);
  // The counter grows by the amount, not by one for each request.
  EXPECT_EQ(CountOf(Player(), Counter::Buy), 2);
  EXPECT_EQ(Goods(3, "growth_pack")->DiscountText, "20%OFF");
}

TEST_F(ShopRulesTest, SealsBuyOnlyTheWeeksCardAndAFullListSendsItAsAGift) {
  Begin("broke");
  Grant(Player(), Things::Of(ThingKind::Ticket, 3, 200));
  EXPECT_EQ(List(8)->OwnItemExtResponseList.at(0)->OwnAmount, 200);
  std::string card = List(8)->ShopGoodsList.at(0)->ShopGoodsId;
  EXPECT_EQ(Buy(8, card), Done);
  // The card list is full in "broke", so the card arrives as the newest gift. The goods id is
  // "seal_" and the id of the card.
  EXPECT_EQ("seal_" + Player().Mine<GiftBox>().Gifts.back().Thing.Id, card);
  Pass(engine::TimeSpan::FromDays(7));
  // Another card is picked a week later, so IsOffered refuses the old goods though their row is
  // still there.
  EXPECT_EQ(Buy(8, card), ErrorCodeKind::OutOfTerm);
}

TEST_F(ShopRulesTest, TheBellListIsKeptUntilItsTimeOrAPaidUpdate) {
  Begin("regular");
  // Asks for the list anew each time, which is why an id needed after an update is stored in older
  // first.
  auto idAt = [&](int place) { return List(1)->ShopGoodsList.at(place)->ShopGoodsId; };
  std::string first = engine::Json::Write(List(1));
  Restart();
  LogIn();
  // Comparing the whole answer as JSON covers goods, prices and times at once.
  EXPECT_EQ(engine::Json::Write(List(1)), first);
  int price = List(1)->ShopGoodsList[0]->ConsumeMoukoList.at(0)->ConsumeMoukoAmount;
  EXPECT_EQ(Buy(1, idAt(0), 2), Invalid);
  EXPECT_EQ(Buy(1, idAt(0)), Done);
  EXPECT_EQ(Buy(1, idAt(0)), Invalid);
  EXPECT_EQ(Owned(Player(), Things::Bells(1)), 50000 - price);

  std::string older = idAt(1);
  EXPECT_EQ(Update(), Done);
  // An id from a replaced list gets a code of its own and not Invalid.
  EXPECT_EQ(Buy(1, older), ErrorCodeKind::ShopBellShopUpdated);
  EXPECT_FALSE(List(1)->ShopGoodsList[0]->IsSoldOut);
  older = idAt(1);
  // The very second of the next update already belongs to the new list.
  SetTime(List(1)->BellShopInfo->NextUpdateTime);
  EXPECT_EQ(Buy(1, older), ErrorCodeKind::ShopBellShopUpdated);
  EXPECT_EQ(Update(), ErrorCodeKind::ShopBellShopUpdated);
  // 3000 jewels less one update at 20 leave 2980; the refused update took nothing.
  EXPECT_EQ(Owned(Player(), Things::Jewels(1)), 2980);
}

TEST_F(ShopRulesTest, ALockedPlaceTellsOnlyItsPriceAndStaysOpen) {
  Begin("regular");
  // Place 6 counts from zero and is slot "7" in the request below.
  Rec<ShopGoodsResponse> locked = List(1)->ShopGoodsList.at(6);
  EXPECT_TRUE(locked->ConsumeMoukoList.empty() && locked->GoodsName.empty());
  EXPECT_EQ(locked->ItemSlot->UnlockConsumeMouko->ConsumeMoukoAmount, 50);
  EXPECT_EQ(Buy(1, locked->ShopGoodsId), Invalid);
  EXPECT_EQ(Unlock("7"), Done);
  for (const char* slot : {"7", "1", "9"}) EXPECT_EQ(Unlock(slot), Invalid) << slot;
  EXPECT_EQ(Buy(1, locked->ShopGoodsId), Done);
  Pass(engine::TimeSpan::FromDays(1));
  EXPECT_TRUE(List(1)->ShopGoodsList.at(6)->ItemSlot->IsUnlocked);

  Begin("broke");
  List(1);
  // BuildBroke has taken the jewels, bells and items, so neither the place nor an update can be
  // paid.
  EXPECT_EQ(Unlock("6"), Invalid);
  EXPECT_EQ(Update(), Invalid);
}

}  // namespace
}  // namespace server
