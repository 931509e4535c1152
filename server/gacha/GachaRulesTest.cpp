/*
 * Draws from the machines through requests and compares the answers with the published odds, the
 * prices and the player's things. Detail and Button fetch what a client holds before it presses a
 * button, and Draw sends that request. A request can be kept and sent again later, which is how
 * the tests reach ended terms and used-up limits. Where single cards matter, a control order names
 * the next ones; the test of the odds counts many draws instead and leaves room for chance.
 */
#include <cmath>
#include <set>

#include "game/net/records/Common.h"
#include "game/net/records/Gacha.h"
#include "game/net/records/Home.h"
#include "server/RulesTest.h"
#include "server/core/player/Cards.h"
#include "server/core/player/GiftBox.h"
#include "server/core/player/Inventory.h"
#include "server/core/tables/CardRow.h"
#include "server/gacha/Machine.h"

namespace server {
namespace {

constexpr int Starlight = 1, Weekly = 2, ByTicket = 3, Festival = 4;

class GachaRulesTest : public RulesTest {
protected:
  Rec<GachaGetGachaDetailResponse> Detail(int kind) {
    return Ask("Gacha/GetGachaDetail", GachaGetGachaDetailRequest{kind, "1"}).GachaGetGachaDetailResponse;
  }
  // Takes the group id from the detail of the moment, so a weekly request goes stale when the week
  // turns. The buttons of a machine share that id, hence front().
  GachaExecuteGachaRequest Button(int kind, const std::string& id) {
    return {kind, "1", Detail(kind)->GachaButtonList.front()->GachaButtonGroupId, id};
  }
  Rec<GachaExecuteGachaResponse> Draw(const GachaExecuteGachaRequest& button) {
    return Ask("Gacha/ExecuteGacha", button).GachaExecuteGachaResponse;
  }
  // Strings the ids of the sold-out machines together: "4" for machine 4 alone, an empty string
  // for none.
  std::string SoldOut() {
    Response answer = Ask("Gacha/GetGachaBannerList");
    std::string kinds;
    for (auto& banner : answer.GachaGetGachaBannerListResponse->BannerList) {
      if (banner->IsSoldOut) kinds += std::to_string(banner->GachaKindId);
    }
    return kinds;
  }
};

// Within four standard deviations for each card; what is rare comes less evenly.
void ExpectAsPublished(std::map<std::string, int> drawn, const GachaOddsResponse& odds) {
  int draws = 0;
  for (auto& [name, count] : drawn) draws += count;
  double sum = 0;
  for (auto& rarity : odds.OddsDetail) {
    for (auto& card : rarity->OddsDetailList) {
      // stod stops at the percent sign: "1.500%" gives 1.5 and a share of 0.015.
      double share = std::stod(card->Odds) / 100;
      sum += share;
      // With 2700 draws and a share of 0.015, 40.5 are expected and about 27.5 either way allowed;
      // the 2 gives room where hardly one is expected. operator[] counts a card that wasn't drawn
      // as 0.
      EXPECT_NEAR(drawn[card->CardName], draws * share, 4 * std::sqrt(draws * share) + 2) << card->CardName;
      // Crossing off what is published leaves only names the odds don't mention; drawn is a copy,
      // so the caller's counts stay.
      drawn.erase(card->CardName);
    }
  }
  EXPECT_NEAR(sum, 1, 0.0002);
  EXPECT_TRUE(drawn.empty()) << "drawn, but not published";
}

TEST_F(GachaRulesTest, DrawsFollowThePublishedOdds) {
  Begin("settled");
  Control(R"({"Grant": ["item_101:2*300000"]})");
  auto tabs = Ask("Gacha/GetGachaOdds", GachaGetGachaOddsRequest{Weekly, "1"}).GachaGetGachaOddsResponse->OddsDataList;
  ASSERT_EQ(tabs.size(), 2u);

  GachaExecuteGachaRequest ten = Button(Weekly, "ten");
  std::map<std::string, int> pressed[2];  // by name: the first nine, the tenth
  for (int press = 0; press < 300; press++) {
    auto results = Draw(ten)->ResultList;
    // i / 9 is 0 for the first nine results and 1 for the tenth, which has a pool of its own.
    for (size_t i = 0; i < results.size(); i++) pressed[i / 9][results[i]->Item->Name]++;
    // Drops the drawn cards, which would otherwise pile up over 3000 draws.
    Player().Edit<CardBox>().Cards.resize(4);  // those of the deck stay
  }
  for (int tab : {0, 1}) {
    ExpectAsPublished(pressed[tab], *tabs[tab]);
    // The same odds again, straight from the pools, where 300000 draws make the bounds narrower in
    // proportion. N as the least rarity shuts nothing out; SR is what the tenth draw gives at
    // least.
    DrawPool pool = Machine::Running(Player(), Weekly, "1").Pool(tab == 0 ? RarityKind::N : RarityKind::SR);
    Dice dice(1);
    std::map<std::string, int> many;
    for (int draw = 0; draw < 300000; draw++) many[pool.Draw(dice).Name]++;
    ExpectAsPublished(many, *tabs[tab]);
  }
  // The highest rarity comes first and its favoured card first within it. UR has 3 percent and the
  // favoured card half of that, 1.5.
  auto favoured = tabs[0]->OddsDetail.front()->OddsDetailList.front();
  EXPECT_EQ(favoured->CardName, Detail(Weekly)->PickUpCharacterList.front()->Card->Name);
  EXPECT_EQ(favoured->Odds, "1.500%");
}

TEST_F(GachaRulesTest, EachRateIsPublishedSomewhere) {
  Begin("settled");
  auto isPlain = [](const CardRow& card) { return card.Rarity == RarityKind::N; };
  char plainRate[16];
  // The plain cards share 40 percent evenly; eight of them would have 5.000% each.
  std::snprintf(plainRate, sizeof plainRate, "%.3f%%",
                40. / std::ranges::count_if(Player().Catalogue.All<CardRow>(), isPlain));
  // One group for each tab, highest rarity first. In a guaranteed tab the lowest rarity allowed
  // takes over the rates below it: 12 + 45 + 40 = 97 for Starlight, and 100 for Festival, where
  // only the top is left.
  for (auto [kind, rates] : {std::pair{Starlight, "3 12 45 40 | 3 97 0 | "},
                             {ByTicket, "3 12 45 40 | "},
                             {Festival, "3 12 45 40 | 100 0 0 | "}}) {
    Response odds = Ask("Gacha/GetGachaOdds", GachaGetGachaOddsRequest{kind, "1"});
    std::string published;
    for (auto& tab : odds.GachaGetGachaOddsResponse->OddsDataList) {
      for (auto& rate : tab->OddsOverall) published += std::to_string(std::stoi(rate->Odds)) + " ";
      published += "| ";
    }
    EXPECT_EQ(published, rates);
    Response pages = Ask("Gacha/GetGachaDescriptionHtml", GachaGetGachaDescriptionHtmlRequest{kind, "1"});
    for (const char* plain : {"40.000%", "おさんぽ りり", static_cast<const char*>(plainRate)}) {
      EXPECT_NE(pages.GachaGetGachaDescriptionHtmlResponse->Description.find(plain), std::string::npos) << plain;
    }
  }
}

TEST_F(GachaRulesTest, ADrawTakesItsPriceAndTellsWhatHasChanged) {
  Begin("settled");
  // Four cards are chosen; the other six come from the dice.
  Control(R"({"Grant": ["item_101:1*50"], "NextDraws": [102, 504, 504, 503]})");
  Response answer = Ask("Gacha/ExecuteGacha", Button(Weekly, "ten"));
  const auto& drawn = *answer.GachaExecuteGachaResponse;
  ASSERT_EQ(drawn.ResultList.size(), 10u);
  // Card 504 is new only once even within one press, so its second copy isn't.
  for (size_t i = 0; bool isNew : {false, true, false, true}) EXPECT_EQ(drawn.ResultList[i++]->IsNew, isNew) << i;
  EXPECT_EQ(drawn.ResultList[1]->CharacterId, CharacterKind::Akisa);
  EXPECT_EQ(drawn.ResultList[1]->CostumeId, "c_ur05");
  EXPECT_EQ(drawn.GachaButtonResponse->OwnAmount, 50);
  EXPECT_EQ(Owned(Player(), Things::PaidJewels(1)), 50) << "free ones go first";
  EXPECT_EQ(drawn.GachaOwnItemExtResponse->BeforeOwnAmount, 0);
  EXPECT_EQ(drawn.GachaOwnItemExtResponse->OwnAmount, 10);
  // The four cards there before and the ten drawn.
  EXPECT_EQ(Player().Mine<CardBox>().Cards.size(), 14u);
  EXPECT_EQ(CountOf(Player(), Counter::Draw), 10);
  EXPECT_TRUE(answer.CommonResponse->Episode.Has()) << "a new character is announced";
}

TEST_F(GachaRulesTest, WhatFindsNoPlaceBecomesAGiftAndIsNewOnce) {
  Begin("broke");
  Control(R"({"Grant": ["item_110:1*2"], "NextDraws": [1204, 1204]})");
  // Without its best level card 1204 counts as new again. The first draw must make it known
  // although the card only becomes a gift.
  Player().Edit<CardBox>().BestLevels.erase("1204");
  for (bool isNew : {true, false}) {
    auto result = Draw(Button(ByTicket, "one"))->ResultList.front();
    EXPECT_TRUE(result->IsGifted);
    EXPECT_EQ(result->IsNew, isNew);
    EXPECT_EQ(result->Item->CardDetail->Rarity, RarityKind::UR);
  }
  EXPECT_EQ(std::ranges::count(Player().Mine<GiftBox>().Gifts, Things::Card(1204), &Gift::Thing), 2);
}

TEST_F(GachaRulesTest, HomeTellsOfATicketUntilItIsUsed) {
  auto ribbon = [&] { return Ask("Home/FetchUpdates").HomeResponse->Buttons->Gacha->BannerText; };
  Begin("broke");
  // The jewels show that they don't bring the ribbon: they are still owned when it goes out.
  Control(R"({"Grant": ["item_110:1", "item_101:2*100"]})");
  EXPECT_EQ(ribbon(), "チケットで引けます");
  Draw(Button(ByTicket, "one"));
  EXPECT_EQ(ribbon(), "");
}

TEST_F(GachaRulesTest, LimitedButtonsTakePaidJewelsAndComeBackWithTheirPeriod) {
  Begin("regular");
  // Neither machine is weekly, so both requests keep their term on the next day and only the
  // limits decide.
  GachaExecuteGachaRequest daily = Button(Starlight, "daily"), once = Button(Festival, "ten");
  EXPECT_EQ(CodeOf("Gacha/ExecuteGacha", daily), ErrorCodeKind::InvalidRequest) << "she has free ones only";
  Control(R"({"Grant": ["item_101:1*5000"]})");
  EXPECT_EQ(SoldOut(), "");
  EXPECT_FALSE(Draw(daily)->GachaButtonResponse->IsEnabled);
  EXPECT_EQ(Draw(once)->ResultList.back()->Item->CardDetail->Rarity, RarityKind::UR);
  EXPECT_EQ(CodeOf("Gacha/ExecuteGacha", daily), ErrorCodeKind::InvalidRequest);
  Pass(engine::TimeSpan::FromDays(1));
  Ask("Home");
  Draw(daily);
  EXPECT_EQ(CodeOf("Gacha/ExecuteGacha", once), ErrorCodeKind::InvalidRequest);
  // The daily button of Starlight is used up too, but that machine has others that are open.
  EXPECT_EQ(SoldOut(), "4");
  // Two daily draws and one of the ten cost 1060 together; the refused ones cost nothing.
  EXPECT_EQ(Owned(Player(), Things::PaidJewels(1)), 5000 - 1060);
}

TEST_F(GachaRulesTest, EachWeekHasItsCardAndEndsTheButtonsOfTheLast) {
  Begin("regular");
  EXPECT_EQ(CodeOf("Gacha/GetGachaDetail", GachaGetGachaDetailRequest{Weekly, "7"}), ErrorCodeKind::OutOfTerm);
  EXPECT_EQ(CodeOf("Gacha/ExecuteGacha", Button(Weekly, "hundred")), ErrorCodeKind::InvalidRequest);
  EXPECT_EQ(Detail(Weekly)->GachaEndTime, "2030-01-07 05:00:00");
  std::set<int> favoured;
  // The card goes by the week's number modulo the count of UR cards, so six weeks in a row bring
  // all six, once each.
  for (int week = 0; week < 6; week++) {
    favoured.insert(Detail(Weekly)->PickUpCharacterList.front()->Card->CardId);
    GachaExecuteGachaRequest button = Button(Weekly, "one");
    Pass(engine::TimeSpan::FromDays(7));
    EXPECT_EQ(CodeOf("Gacha/ExecuteGacha", button), ErrorCodeKind::OutOfTerm);
  }
  EXPECT_EQ(favoured, (std::set{104, 204, 504, 804, 1004, 1204}));
  EXPECT_EQ(Owned(Player(), Things::Jewels(1)), 3000);
}

}  // namespace
}  // namespace server
