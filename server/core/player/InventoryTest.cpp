/*
 * Checks how grants, payments, gifts and boosters change what a player owns, by calling the rules
 * directly and reading back balances, stored lots, the gift box or the answer to a "Setting"
 * request. The tests share no state but the starting point: a newcomer whose first jewels, bells
 * and cards the expected numbers build on. Time is moved on with Pass, so the times of lots, gifts
 * and boosters can be compared exactly.
 */
#include "game/net/records/Cards.h"
#include "server/core/player/Inventory.h"

#include <climits>

#include "game/net/records/Common.h"
#include "game/net/records/Runes.h"
#include "server/RulesTest.h"
#include "server/core/player/Boosters.h"
#include "server/core/player/Cards.h"
#include "server/core/player/GiftBox.h"
#include "server/core/player/Runes.h"

namespace server {
namespace {

class InventoryTest : public RulesTest {
protected:
  InventoryTest() { Begin("newcomer"); }
  const std::vector<Gift>& Gifts() { return Player().Mine<GiftBox>().Gifts; }
};

TEST_F(InventoryTest, PriceTakesFreeJewelsThenTheOldestPaidOnes) {
  Grant(Player(), Things::PaidJewels(120));
  Pass(engine::TimeSpan(1, 0, 0));
  Grant(Player(), Things::PaidJewels(650));
  EXPECT_THROW(Spend(Player(), Things::PaidJewels(771)), Refusal);
  Spend(Player(), Things::PaidJewels(20));
  EXPECT_EQ(Owned(Player(), Things::Jewels(1)), 500 + 750);
  // Of 500 free and 750 paid jewels, this takes all the free ones, then the 100 left in the older
  // lot and 50 of the newer. One lot remains, with 650 - 50 = 600.
  Spend(Player(), Things::Jewels(650));

  auto jewels = Ask("Setting").CommonResponse->Header->Jewel;
  EXPECT_EQ(std::tuple(jewels->TotalJewel, jewels->PaymentJewel, jewels->FreeJewel), std::tuple(600, 600, 0));
  ASSERT_EQ(PaidJewelLots(Player()).size(), 1u);
  EXPECT_EQ(engine::Json::Write(PaidJewelLots(Player())[0]),
            R"({"Rest":600,"Bought":650,"Time":"2030-01-02 13:00:00"})");
}

TEST_F(InventoryTest, NoAmountIsNegativeOrWrapsAround) {
  Call& player = Player();
  for (const Thing& thing :
       {Things::Bells(0), Things::Bells(-5), Things::Bells(10001), Things::Card(102), Thing{"item_102", "2"}}) {
    EXPECT_THROW(Spend(player, thing), Refusal) << thing.Key() << "*" << thing.Amount;
  }
  for (const Thing& thing : {Things::Bells(-5), Things::Card(105), Things::Rune(115), Thing{ThingKind::Rune, "+11"},
                             Things::Of(ThingKind::Money, 1)}) {
    EXPECT_THROW(Grant(player, thing), Refusal) << thing.Key() << "*" << thing.Amount;
  }
  // The product, 4000000000, is beyond INT_MAX, so it must be refused rather than wrap.
  EXPECT_THROW(Things::Bells(2000).Times(2000000), Refusal);
  EXPECT_EQ(Owned(player, Things::Bells(1)), 10000);

  EXPECT_TRUE(Grant(player, Things::Bells(INT_MAX))->IsGifted);
  EXPECT_EQ(Owned(player, Things::Bells(1)), 999999999);
  // The 10000 bells already owned leave room for 999999999 - 10000. The rest of the grant becomes
  // a gift, so nothing of it is lost.
  EXPECT_EQ(Gifts().at(0).Thing, Things::Bells(INT_MAX - 999999999 + 10000));
}

TEST_F(InventoryTest, CardsAndRunesWithoutAPlaceBecomeGifts) {
  Call& player = Player();
  player.Edit<CardBox>().Places = 5;
  player.Edit<RuneBox>().Places = 1;
  auto kept = Grant(player, Things::Card(504)), gifted = Grant(player, Things::Card(1204));
  EXPECT_TRUE(!kept->IsGifted && kept->CardDetail->IsNew && kept->CardDetail->UserCardId != 0);
  EXPECT_TRUE(gifted->IsGifted && gifted->CardDetail->IsNew && gifted->CardDetail->UserCardId == 0);
  EXPECT_FALSE(Grant(player, Things::Card(1204))->CardDetail->IsNew);
  EXPECT_TRUE(IsAvailable(player, CharacterKind::Iko)) << "also by a card that waits in the gift box";
  EXPECT_TRUE(Grant(player, Things::Rune(34).WithAmount(3))->IsGifted);
  EXPECT_EQ(Owned(player, Things::Rune(34)), 1);
  EXPECT_FALSE(Grant(player, Things::Of(ThingKind::Stamp, 1))->IsGifted) << "one stamp is enough";
  ASSERT_EQ(Gifts().size(), 3u);
  // Three runes met one free place: one was kept, and the other two wait as a single gift.
  EXPECT_EQ(Gifts()[2].Thing, Things::Rune(34).WithAmount(2));

  Pass(GiftLife);
  EXPECT_TRUE(Gifts()[0].HasExpired(Player().Now));
  Pass(GiftLife);
  // A gift that has expired is still listed after one life. After a second life and a new gift,
  // only the new one is left.
  SendGift(Player(), Things::Bells(1), "", {});
  EXPECT_EQ(Gifts().size(), 1u);
}

TEST_F(InventoryTest, BoosterDoublesItsKindWhileItRuns) {
  RunBooster(Player(), "1");
  RunBooster(Player(), "1");
  EXPECT_EQ(Ask("Setting").CommonResponse->Header->BoosterList->BoosterList.at(0)->EndDateTime, "2030-01-02 14:00:00");
  EXPECT_EQ(Boosted(Player(), Things::Bells(300)).Amount, 600);
  EXPECT_EQ(Boosted(Player(), Things::Of(ThingKind::Sweet, 1)).Amount, 1);
  Pass(engine::TimeSpan(2, 0, 0));
  // Two runs from 12:00 added up to an end at 14:00, and at that very moment the booster no longer
  // counts.
  EXPECT_EQ(Boosted(Player(), Things::Bells(300)).Amount, 300);
  for (int hour = 0; hour < 100; hour++) RunBooster(Player(), "1");
  EXPECT_THROW(RunBooster(Player(), "1"), Refusal);
}

}  // namespace
}  // namespace server
