/*
 * Starts worlds from named situations and checks what the player finds there: identity, clock,
 * deck, possessions and progress. The tests go through the fixture's Begin, AddPlayer, Control and
 * Restart and then look at the player's boxes or at the answer to a login. Two worlds are compared
 * by writing out cards and runes as one text, which shows whether a seed, a second player or a
 * refused change has altered them.
 */
#include <algorithm>

#include "game/core/define/Deck.h"
#include "game/net/records/Profiles.h"
#include "server/RulesTest.h"
#include "server/core/Situation.h"
#include "server/core/player/Cards.h"
#include "server/core/player/Decks.h"
#include "server/core/player/GiftBox.h"
#include "server/core/player/Inventory.h"
#include "server/core/player/Levels.h"
#include "server/core/player/Players.h"
#include "server/core/player/Progress.h"
#include "server/core/player/Runes.h"

namespace server {
namespace {

class SituationsTest : public RulesTest {
protected:
  std::string Possessions() {
    return engine::Json::Write(Player().Mine<CardBox>()) + engine::Json::Write(Player().Mine<RuneBox>());
  }
};

TEST_F(SituationsTest, EachOneGivesAPlayerWhoCanFight) {
  for (const std::string& name : Situation::Names()) {
    Begin(name);
    EXPECT_EQ(_client.UserId, "10000001") << name;
    EXPECT_EQ(TimeText(Player().Now), Situation::Get(name).Time) << name;
    EXPECT_EQ(DeckOf(Player(), 1).MainCards().size(), 4u) << name;
    EXPECT_EQ(Player().Mine<Account>().HasFinishedTutorial, name != "newcomer") << name;
    EXPECT_EQ(Owned(Player(), Things::Of(ThingKind::Drug, 1)), 0) << name;
  }
}

TEST_F(SituationsTest, VeteranHasMuchOfEverything) {
  Begin("veteran");
  Call& player = Player();
  const CardBox& cards = player.Mine<CardBox>();
  EXPECT_EQ(LevelOf(player), 60);
  // BestLevels has as many entries as the catalogue has cards, whatever number of copies is held
  // or stored.
  EXPECT_EQ(cards.BestLevels.size(), player.Catalogue.All<CardRow>().size());
  EXPECT_GE(cards.HeldCount(), 120);
  EXPECT_GE(cards.StoredCount(), 30);
  for (int id : DeckOf(player, 1).MainCards()) EXPECT_EQ(cards.Get(id).Level(), 80);
  EXPECT_GE(player.Mine<RuneBox>().Runes.size(), 60u);
  EXPECT_GE(player.Mine<GiftBox>().Gifts.size(), 45u);
  // The two quests bracket the progress: 3_3_5 is cleared and its successor is not.
  EXPECT_TRUE(HasCleared(player, QuestKind::Main, "3_3_5"));
  EXPECT_FALSE(HasCleared(player, QuestKind::Main, "3_3_6"));
  auto common = LogIn().CommonResponse;
  EXPECT_EQ(common->Header->BoosterList->BoosterList.size(), 2u);
  EXPECT_TRUE(common->UnlockedContentsList.empty() && !common->Episode.Has()) << "the past is not announced";
}

TEST_F(SituationsTest, BrokeHasNothingAndNoRoom) {
  Begin("broke");
  auto header = LogIn().CommonResponse->Header;
  // One sum stands for three checks: as long as no amount is negative, it is 0 only when jewels,
  // bells and stamina are all 0.
  EXPECT_EQ(header->Jewel->TotalJewel + header->Bell->Amount + header->QuestStamina->Stamina, 0);
  EXPECT_EQ(header->UserCardContainerCount->UserCardContainerCount, 100);
  for (const Thing& thing : {Things::Card(103), Things::Rune(42)}) {
    EXPECT_FALSE(Fits(Player(), thing));
    // What does not fit must lie in the gift box exactly once, neither lost nor doubled.
    EXPECT_EQ(std::ranges::count(Player().Mine<GiftBox>().Gifts, thing, &Gift::Thing), 1);
  }
}

TEST_F(SituationsTest, SeedDecidesAndNothingOfTheOldWorldStays) {
  Begin("regular");
  std::string first = Possessions();
  Client second = AddPlayer("veteran");
  EXPECT_EQ(second.UserId, "10000002");
  // The veteran joins the running world, so the first player's possessions must stay as they were.
  EXPECT_EQ(Possessions(), first);
  Control(R"({"Situation":"regular","Seed":2})");
  // The new seed brings a new world, in which the old session is no longer valid.
  EXPECT_EQ(CodeOf("Setting"), ErrorCodeKind::InvalidSession);
  EXPECT_NE(Possessions(), first);
  Begin("regular");
  EXPECT_THROW(Control(R"({"Situation":"broke","Spend":["item_102:1"]})"), engine::ParseError);
  Restart();
  // The refused change must leave no trace: after the restart the regular world is there with its
  // first possessions, not the broke one.
  EXPECT_EQ(Possessions(), first);
  EXPECT_FALSE(PlayerExists(Player(), second.UserId));
}

TEST_F(SituationsTest, SamplePlayersGrowWithTheirNumber) {
  Begin("newcomer");
  auto power = [&](int number) {
    return Define::Deck::GetDeckPower(
        DescribeDeck(Player().For(SampleUserId(number)), Define::Deck::DefenseDeckNumber));
  };
  for (int number = 1; number <= SamplePlayerCount; number++) {
    Call& sample = Player().For(SampleUserId(number));
    auto profile = DescribeProfile(sample);
    EXPECT_EQ(profile->UserLv, number);
    EXPECT_NE(profile->FavoriteCard->CardId, 0);
    EXPECT_EQ(sample.Mine<Account>().InstallationHash, "");
  }
  // Three samples are compared, so neighbours such as 14 and 15 may be equally strong without
  // failing here.
  EXPECT_LT(power(1), power(14));
  EXPECT_LT(power(14), power(42));
}

}  // namespace
}  // namespace server
