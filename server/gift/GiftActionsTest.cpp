/*
 * Tests the gift actions through the requests a client would send, starting from a named
 * situation. The tests cover the order and paging of the lists, expiry, the refusals when a gift
 * is gone or has no room, and what a batch takes. Gifts are put in by SendGift or by control
 * orders, and time is moved on with Pass.
 */
#include "game/net/records/Common.h"
#include "game/net/records/Home.h"
#include "game/net/records/Items.h"
#include "server/RulesTest.h"
#include "server/core/player/Cards.h"
#include "server/core/player/GiftBox.h"
#include "server/core/player/HomeButtons.h"
#include "server/core/player/Inventory.h"

namespace server {

class GiftActionsTest : public RulesTest {
protected:
  using enum GiftCategoryKind;
  using enum GiftSortKind;

  Rec<GiftGetListResponse> List(GiftCategoryKind category, GiftSortKind sort = TimeDesc, int page = 1) {
    return Ask("Gift/GetList", GiftGetListRequest{category, sort, page}).GiftGetListResponse;
  }
  Rec<GiftGetHistoryListResponse> History(GiftCategoryKind category) {
    return Ask("Gift/GetHistoryList", GiftGetHistoryListRequest{category, 1}).GiftGetHistoryListResponse;
  }
  Rec<GiftReceiveBatchResponse> ReceiveAll(GiftCategoryKind category, GiftSortKind sort = TimeDesc) {
    return Ask("Gift/ReceiveBatch", GiftReceiveBatchRequest{category, sort}).GiftReceiveBatchResponse;
  }
  // Leaves a space after each id, the last one too, so the expected texts end with a space.
  static std::string Ids(const std::vector<Rec<GiftUserGiftResponse>>& gifts) {
    std::string ids;
    for (auto& gift : gifts) ids += gift->Item->MoukoId + " ";
    return ids;
  }
};

TEST_F(GiftActionsTest, ListsArePagedSortedAndLeaveOutWhatHasExpired) {
  Begin("settled");
  // No card is waiting yet, and an empty list still has one page.
  EXPECT_EQ(List(Card)->Pager->MaxPage, 1);
  // The order of sending sets the order by time. 102 and 202 are of equal rarity, so the newer 202
  // comes first in both orders by rarity.
  for (int card : {102, 104, 301, 202}) SendGift(Player(), Things::Card(card), "");
  for (auto [sort, ids] : {std::pair{TimeDesc, "202 301 104 102 "},
                           {TimeAsc, "102 104 301 202 "},
                           {RarityDesc, "104 202 102 301 "},
                           {RarityAsc, "301 202 102 104 "}}) {
    EXPECT_EQ(Ids(List(Card, sort)->List), ids);
  }

  // 41 gifts fill two pages and put one on the third. The first two last for an hour, the others
  // outlive it.
  for (int i = 0; i < 41; i++) SendGift(Player(), Things::Bells(1), "", engine::TimeSpan(i < 2 ? 1 : 0, 0, 0));
  EXPECT_EQ(List(Item, TimeDesc, 3)->List.size(), 1u);
  // The 4 cards from above and the 41 gifts of bells.
  EXPECT_EQ(HomeButtonsOf(Player())->Gift->BadgeText, "45");
  Pass(engine::TimeSpan(1, 0, 0));
  auto beyond = List(Item, TimeDesc, 3);
  EXPECT_TRUE(beyond->List.empty());
  // Two of the 41 have expired, so 39 remain on two pages, and the pager falls back from page 3 to
  // page 2.
  EXPECT_EQ(std::tuple(beyond->Pager->CurrentPage, beyond->Pager->MaxPage, beyond->Pager->Count), std::tuple(2, 2, 39));
  EXPECT_EQ(CodeOf("Gift/GetList", GiftGetListRequest{Item, TimeDesc, 0}), ErrorCodeKind::InvalidRequest);
}

TEST_F(GiftActionsTest, AGiftIsPaidOnceInTimeAndWhereThereIsRoom) {
  Begin("broke");
  Control(R"({"Gifts": {"item_102:1*500": 2}})");
  auto gifts = List(Item)->List;
  auto receive = [&](const Rec<GiftUserGiftResponse>& gift) {
    return CodeOf("Gift/Receive", GiftReceiveRequest{gift->UserGiftId});
  };
  EXPECT_EQ(receive(gifts[0]), ErrorCodeKind{});
  EXPECT_EQ(receive(gifts[0]), ErrorCodeKind::GiftNoGift);
  // This situation has a card waiting but no place for it.
  EXPECT_EQ(receive(List(Card)->List.at(0)), ErrorCodeKind::GiftLimitOver);
  EXPECT_EQ(History(Item)->List.at(0)->ReceiveTime, TimeText(Player().Now));
  // A refused gift must not reach the history.
  EXPECT_TRUE(History(Card)->List.empty());
  Pass(GiftLife);
  EXPECT_EQ(receive(gifts[1]), ErrorCodeKind::GiftNoGift);
  EXPECT_TRUE(ReceiveAll(Item)->List.empty());
  // Only the first of the two gifts was paid, and only once.
  EXPECT_EQ(Owned(Player(), Things::Bells(1)), 500);
}

TEST_F(GiftActionsTest, ABatchTakesWhatFitsInItsOrder) {
  Begin("broke");
  Control(R"({"Gifts": {"card_101:104": 1, "card_101:301": 1, "item_102:1*10": 120}})");
  // One place for three waiting cards: ordered by rarity, it goes to 104.
  Player().Edit<CardBox>().Places++;
  auto cards = ReceiveAll(Card, RarityDesc);
  EXPECT_FALSE(cards->IsAllSuccess);
  EXPECT_EQ(Ids(History(Card)->List), "104 ");
  EXPECT_EQ(Ids(List(Card)->List), "301 103 ");

  auto bells = ReceiveAll(Item);
  EXPECT_TRUE(bells->IsAllSuccess);
  ASSERT_EQ(bells->List.size(), 1u);
  // 120 gifts of 10 are summed up in one entry.
  EXPECT_EQ(bells->List[0]->Amount, 1200);
  ReceiveAll(Item);
  EXPECT_EQ(Owned(Player(), Things::Bells(1)), 1200);
  // All 120 were paid, but the history keeps no more than 100.
  EXPECT_EQ(History(Item)->Pager->Count, 100);
}

}  // namespace server
