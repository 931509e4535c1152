/*
 * Plays the box event 9_1 through requests, as a client would, and checks what the answers and the
 * player's things say afterwards. Each test begins from a named situation and uses control orders
 * to skip what it isn't about, such as clearing a stage or leaving a boss a single hit point.
 * Stage ids begin with the chapter, so 2_1_3 is the third boss. The order of the steps matters:
 * earlier draws, fights and changes of the clock set up what later lines expect.
 */
#include "game/net/records/Battle.h"
#include "game/net/records/Common.h"
#include "game/net/records/Episodes.h"
#include "game/net/records/Events.h"
#include "game/net/records/Gacha.h"
#include "game/net/records/Quests.h"
#include "server/RulesTest.h"
#include "server/core/Dice.h"
#include "server/core/player/Cards.h"
#include "server/core/player/Decks.h"
#include "server/core/player/Inventory.h"

namespace server {

namespace {

class BoxRulesTest : public RulesTest {
protected:
  // Fine is the zero value of the enum; codes are compared with it where a request should go
  // through.
  static constexpr ErrorCodeKind Fine{}, Invalid = ErrorCodeKind::InvalidRequest;

  Rec<BoxGachaEventTopResponse> Top() {
    return Ask("BoxGachaEvent", BoxGachaEventTopRequest{"9_1"}).BoxGachaEventTopResponse;
  }
  // Counts from one, so Boss(2) reads index 1 and is stage 2_1_2; at() throws for a number outside
  // the list.
  Rec<BoxGachaEventStageResponse> Boss(int number) {
    return Ask("BoxGachaEvent/GetBossBattleList", BoxGachaEventGetBossBattleListRequest{"9_1"})
        .BoxGachaEventGetBossBattleListResponse->StageList.at(number - 1);
  }
  Rec<BoxGachaEventGetGachaDetailResponse> Detail() {
    return Ask("BoxGachaEvent/GetGachaDetail", BoxGachaEventGetGachaDetailRequest{"9_1"})
        .BoxGachaEventGetGachaDetailResponse;
  }
  Response Draw(const std::string& boxId, int count, const std::string& questId = "9_1") {
    return Send("BoxGachaEvent/ExecuteGacha", BoxGachaEventExecuteGachaRequest{questId, boxId, count});
  }
  ErrorCodeKind Reset(const std::string& boxId) {
    return CodeOf("BoxGachaEvent/ResetGacha", BoxGachaEventResetGachaRequest{"9_1", boxId});
  }
  ErrorCodeKind Start(const std::string& stageId) {
    return CodeOf("QuestSelector/InitializeStage",
                  QuestSelectorInitializeStageRequest{1, QuestKind::BoxGacha, stageId});
  }
  // Uses skills until the battle leaves InBattle and has no other end, so the tests that call it
  // first set the boss to one hit point.
  Rec<BattleResultResponse> FightOut() {
    for (;;) {
      auto answer = Ask("QuestBattle/ExecuteSkill").BattleExecuteSkillResponse;
      if (answer->BattleStateKind != BattleStateKind::InBattle) return answer->Result;
    }
  }
  void Read(const std::string& id) {
    Ask("Episode/ReadEpisode", EpisodeReadEpisodeRequest{EpisodeStoryKind::BoxGacha, "1", id});
  }
  // The raw string stops after the opening quote of the stage id; the id goes in unescaped, and
  // the last piece closes the quote and both braces.
  void Clear(const std::string& stageId) { Control(R"({"ClearEvent": {"Kind": 9, "Stage": ")" + stageId + "\"}}"); }
  int Tickets() { return Owned(Player(), Things::Of(ThingKind::BoxTicket, 1)); }
  int Cores() { return Owned(Player(), Things::Of(ThingKind::BossTicket, 1)); }
};

TEST_F(BoxRulesTest, ABoxDrawnEmptyGivesExactlyItsLineup) {
  Begin("regular");
  Control(R"({"Grant": ["item_119:1*400"]})");
  for (int number = 1; number <= 8; number++) {
    SCOPED_TRACE(number);
    Player().Dice() = Dice(number);
    auto detail = Detail();
    std::map<std::string, int> missing;
    // Boxes 3 to 8 share the third lineup: box 2 reads index 1, box 7 reads min(7, 3) - 1 = 2.
    for (const auto& item : detail->AllLineup[std::min(number, 3) - 1]->BoxItemList) {
      missing[item->BoxItem->Name] = item->BoxItem->Amount * item->TotalCount;
    }
    int tickets = Tickets(), bells = Owned(Player(), Things::Bells(1));
    // The eighth draw finds one thing, the ninth none.
    for (int draw = 0; draw < 9; draw++) {
      // Seven draws of 7 take 49 things and the eighth takes the one that is left. The ninth still
      // gets an answer without an error, and since only 50 tickets are gone at the end, what isn't
      // found isn't charged.
      auto answer = Draw(detail->BoxId, 7).BoxGachaEventExecuteGachaResponse;
      ASSERT_TRUE(answer.Has());
      for (const auto& item : answer->ResultList) missing[item->BoxItem->Name] -= item->BoxItem->Amount;
    }
    for (auto& [name, amount] : missing) EXPECT_EQ(amount, 0) << name;
    EXPECT_EQ(Tickets(), tickets - 50);
    EXPECT_EQ(Owned(Player(), Things::Bells(1)), bells + 20000);
    EXPECT_FALSE(Detail()->GachaButtonList[0]->IsEnabled);
    // Opens the next box, whose id and contents the next turn of the loop reads.
    EXPECT_EQ(Reset(detail->BoxId), Fine);
  }
}

TEST_F(BoxRulesTest, ForgedDrawsAndChangesTakeNothing) {
  Begin("regular");
  // In turn: a box that isn't the current one, no box, another event, then counts of zero, below
  // zero and 11.
  const BoxGachaEventExecuteGachaRequest forged[]{{"9_1", "2", 1}, {"9_1", "", 1},   {"9_2", "1", 1},
                                                  {"9_1", "1", 0}, {"9_1", "1", -3}, {"9_1", "1", 11}};
  for (const auto& one : forged)
    EXPECT_EQ(Draw(one.BoxId, one.DrawCount, one.QuestId).ErrorResponse->ErrorCode, Invalid);
  EXPECT_EQ(Tickets(), 10);
  // Box 1 is still untouched here, and such a box can't be changed for the next.
  EXPECT_EQ(Reset("1"), Invalid);

  // Box 3 with one thing gone: it may be changed although it isn't empty, but only under its own
  // number.
  Control(R"({"PrizeBox": {"Number": 3, "Drawn": {"item_109:1": 1}}})");
  EXPECT_EQ(Reset("2"), Invalid);
  EXPECT_EQ(Reset("3"), Fine);
  EXPECT_EQ(Draw("3", 1).ErrorResponse->ErrorCode, Invalid) << "the box that was filled again is another";
  Pass(engine::TimeSpan::FromDays(7));
  EXPECT_EQ(Detail()->BoxId, "1");
}

TEST_F(BoxRulesTest, AfterThePeriodOnlyTheBoxesAreLeft) {
  Begin("regular");
  Clear("1_1_1");
  Control(R"({"Schedule": {"Kind": 9, "Schedule": 3}})");
  // Schedule 3 closes the stages and keeps the draws open; schedule 4 closes the draws too.
  EXPECT_EQ(Start("1_1_2"), ErrorCodeKind::EventQuestOutOfTerm);
  EXPECT_EQ(Draw("1", 1).ErrorResponse->ErrorCode, Fine);
  Control(R"({"Schedule": {"Kind": 9, "Schedule": 4}})");
  EXPECT_EQ(Draw("1", 1).ErrorResponse->ErrorCode, ErrorCodeKind::EventQuestOutOfTerm);
}

TEST_F(BoxRulesTest, ABossKeepsItsWoundsUntilItIsBeaten) {
  Begin("regular");
  EXPECT_EQ(Start("2_1_1"), Invalid);
  Clear("2_1_1");
  ASSERT_EQ(Start("2_1_2"), Fine);
  EXPECT_EQ(Cores(), 8);
  for (int turn = 0; turn < 3; turn++) Ask("QuestBattle/ExecuteSkill");
  Ask("QuestBattle/Retire");
  auto hurt = Boss(2);
  EXPECT_LT(hurt->CurrentHp, hurt->TotalHp);

  // A fight left without using a skill must leave the boss as it was, neither healed nor hurt
  // further.
  Start("2_1_2");
  Ask("QuestBattle/Retire");
  EXPECT_EQ(Boss(2)->CurrentHp, hurt->CurrentHp);

  Control(R"({"BoxBoss": {"Stage": "2_1_2", "Hp": 1}})");
  Start("2_1_2");
  // The two fights that ended by retiring count as well, so the one that wins is the third.
  EXPECT_EQ(FightOut()->BoxGachaEventBattleResult->ChallengeCount, 3);
  EXPECT_EQ(Boss(2)->DefeatedCount, 1);
  EXPECT_EQ(Boss(2)->CurrentHp, hurt->TotalHp);

  // This one ends in the next week, whose boss it leaves alone.
  Start("2_1_2");
  Ask("QuestBattle/ExecuteSkill");
  Pass(engine::TimeSpan::FromDays(7));
  Ask("QuestBattle/Retire");
  EXPECT_EQ(Boss(2)->DefeatedCount, 0);
  EXPECT_EQ(Boss(2)->CurrentHp, hurt->TotalHp);
}

TEST_F(BoxRulesTest, TheLastBossComesOnWednesdayForThreeFightsADay) {
  Begin("regular");
  // 2030-01-08 is a Tuesday; one minute later Wednesday begins.
  SetTime("2030-01-08 23:59:00");
  Ask("Home");
  Clear("2_1_2");
  EXPECT_EQ(Start("2_1_3"), Invalid);
  SetTime("2030-01-09 00:00:00");
  Ask("Home");
  Control(R"({"Grant": ["item_118:1*4"]})");
  // The fourth start is refused for the plays of the day, not for lack of cores: what is left
  // still pays for one more fight tomorrow.
  for (ErrorCodeKind code : {Fine, Fine, Fine, Invalid}) EXPECT_EQ(Start("2_1_3"), code);
  EXPECT_EQ(Boss(3)->RemainPlayCount, "0");
  EXPECT_FALSE(Boss(3)->Stage->HasReleased);
  Pass(engine::TimeSpan::FromDays(1));
  Ask("Home");
  EXPECT_EQ(Start("2_1_3"), Fine);
  EXPECT_EQ(Start("2_1_3"), Invalid) << "two cores are left";
}

TEST_F(BoxRulesTest, MainAndSubCardsOfTheHostessAddTickets) {
  Begin("regular");
  Clear("1_1_2");
  Deck deck;
  deck.At(1, 1) = AddCard(Player(), NewCard(Player().Catalogue, 1004)).Id;
  deck.At(2, 1) = AddCard(Player(), NewCard(Player().Catalogue, 104)).Id;
  deck.At(2, 2) = AddCard(Player(), NewCard(Player().Catalogue, 1002)).Id;
  SaveDeck(Player(), 1, deck);
  Control(R"({"BoxBoss": {"Stage": "2_1_1", "Hp": 1}})");
  ASSERT_EQ(Start("2_1_1"), Fine);
  auto result = FightOut();
  EXPECT_EQ(result->QuestBattleResult->VictoryRewardList[0]->Amount, 10);
  EXPECT_EQ(result->BoxGachaEventBattleResult->AdditionalVictoryRewardList[0]->Amount, 6);
  // Ten tickets at the start, ten for the victory and six for the cards: 10 + 10 + 6 = 26.
  EXPECT_EQ(Tickets(), 26);
}

TEST_F(BoxRulesTest, EpisodesComeOnceButTheirStageEachWeek) {
  Begin("events_unseen");
  EXPECT_TRUE(Top()->IsFirstTime);
  EXPECT_FALSE(Top()->EndingEpisode.Has());
  Read("1");
  Read("2");
  // What was read must still count after the restart and the new login.
  Restart();
  LogIn();
  EXPECT_FALSE(Top()->IsFirstTime);
  EXPECT_TRUE(Top()->StageList[1]->Stage->HasReleased);
  Clear("2_1_3");
  EXPECT_TRUE(Top()->EndingEpisode.Has());
  Read("3");
  EXPECT_FALSE(Top()->EndingEpisode.Has());

  Pass(engine::TimeSpan::FromDays(7));
  auto top = Top();
  EXPECT_FALSE(top->IsFirstTime || top->EndingEpisode.Has() || top->IsBossEnabled);
  // A new week closes the bosses again, yet the rewards of a first clear don't come back.
  EXPECT_TRUE(top->StageList[0]->Stage->FirstRewardList.empty());
  // The same episode, read again, releases the second stage in the new week.
  Read("2");
  EXPECT_TRUE(Top()->StageList[1]->Stage->HasReleased);
}

}  // namespace

}  // namespace server
