/*
 * Checks the arena's rules from the start of a battle to the end of the week. Ask and CodeOf send
 * requests as the client does, Control gives development orders, and End settles a result
 * directly, without a battle or stamina. Player() and _client belong to the same player, so
 * swapping _client changes whose side a test plays. Since time, list and streak carry over within
 * a test, the order of its steps is part of what it checks.
 */
#include "game/core/define/Deck.h"
#include "game/net/records/Cards.h"
#include "game/net/records/Decks.h"
#include "game/net/records/Home.h"
#include "game/net/records/Profiles.h"
#include "server/RulesTest.h"
#include "server/arena/ArenaBattle.h"
#include "server/arena/ArenaCareer.h"
#include "server/arena/ArenaRank.h"
#include "server/core/player/Cards.h"
#include "server/core/player/Decks.h"
#include "server/core/player/Inventory.h"
#include "server/core/player/Levels.h"
#include "server/core/player/Players.h"
#include "server/core/player/Stamina.h"

namespace server {
namespace {

class ArenaTest : public RulesTest {
protected:
  using Start = SabbathInitializeSabbathRequest;
  using Result = SabbathResultKind;
  static constexpr const char* StartPath = "Sabbath/InitializeSabbath";
  static constexpr ErrorCodeKind Refused = ErrorCodeKind::InvalidRequest;

  // A test that needs another situation, or a fresh start, calls Begin again.
  ArenaTest() { Begin("regular"); }

  Rec<SabbathGetOpponentListResponse> List() { return Ask("Sabbath/GetOpponentList").SabbathGetOpponentListResponse; }
  Rec<SabbathGetSabbathHistoryResponse> Past() {
    return Ask("Sabbath/GetSabbathHistory").SabbathGetSabbathHistoryResponse;
  }
  std::vector<std::string> ListedIds() {
    std::vector<std::string> ids;
    const auto list = List();
    for (auto& row : list->OpponentList) ids.push_back(row->UserInfo->UserId);
    return ids;
  }
  Start OnRow(int row) { return AttackOnRow(Player(), row); }
  // Looks the opponent up in the present list, so the same row can mean someone else once a new
  // list is drawn.
  SabbathBattleResultResponse End(int row, Result result) {
    return SettleAttack(Player(), std::to_string(OnRow(row).OpponentUserId), result);
  }
  // Sends skills until the battle reports a result. The check for a failure ends the loop when a
  // request is refused and no result can come.
  Rec<BattleResultResponse> FightOut() {
    Rec<BattleResultResponse> result;
    while (!result.Has() && !HasFailure())
      result = Ask("SabbathBattle/ExecuteSkill").BattleExecuteSkillResponse->Result;
    return result;
  }
  ErrorCodeKind Refresh(SabbathOpponentUpdateKind kind) {
    return CodeOf("Sabbath/UpdateOpponentList", SabbathUpdateOpponentListRequest{kind});
  }
  int Score() { return Player().Mine<ArenaStanding>().Score; }
  int Stamina() { return StaminaOf(Player(), StaminaKind::Arena).Stamina; }
  int Jewels() { return Owned(Player(), Things::Jewels(1)); }
  int Points() { return Owned(Player(), Things::Of(ThingKind::ArenaPoint, 1)); }
};

TEST_F(ArenaTest, TheListHoldsTheNearestAndOneRealPlayerUntilItIsRefreshed) {
  AddPlayer("settled");  // her arena is locked
  Control(R"({"ArenaScore":610})");
  // Samples have 60 points per number, so 10, 11, 9 and 12 are 10, 50, 70 and 110 away from 610.
  // These four nearest are listed by score, the highest first, and the mirror comes last.
  const std::vector<std::string> first{SampleUserId(12), SampleUserId(11), SampleUserId(10), SampleUserId(9), "1"};
  EXPECT_EQ(ListedIds(), first);

  Client far = AddPlayer("regular");
  Deck lone;
  // A single card in the third unit shows that the defence is listed with its gaps.
  lone.At(3, Deck::MainSlot) = DeckOf(Player().For(far.UserId), 1).At(1, Deck::MainSlot);
  SaveDeck(Player().For(far.UserId), Define::Deck::DefenseDeckNumber, lone);
  // A new player does not change a list that has already been drawn.
  EXPECT_EQ(ListedIds(), first);
  Refresh(SabbathOpponentUpdateKind::FREE);
  // After the refresh the real player takes a place, although her score is far off, and sample 12,
  // the farthest of the four, gives way.
  EXPECT_EQ(ListedIds(), (std::vector<std::string>{first[1], first[2], first[3], far.UserId, "1"}));

  std::vector<bool> hasCard;
  const auto list = List();
  for (auto& unit : list->OpponentList[3]->DefenseUnitList) hasCard.push_back(unit->Card->UserCardId != 0);
  EXPECT_EQ(hasCard, (std::vector{false, false, true, false}));
}

// The rows build on one another from a score of 500. The third takes it from 560 to 620, past 600
// and into the next category, hence the rank up. That win still pays 50 points, as the rank before
// the battle counts; later wins pay 55. Three wins use up the day's bonus, so the fifth battle has
// none. The mirror in row 5 loses no score, a draw keeps the streak and leaves the row open, and
// the third loss closes row 4.
TEST_F(ArenaTest, EachEndChangesBothPlayersByItsRule) {
  const struct {
    int Row;
    Result End;
    int Score, Bonus, Points, DefenderScore, Streak;
    bool IsRankUp;
    Result RowResult;
  } battles[] = {
      {1, Result::Win, 30, 30, 50, -10, 1, false, Result::Win},
      {2, Result::Draw, 0, 0, 10, 0, 1, false, Result::Draw},
      {2, Result::Win, 30, 30, 50, -10, 2, true, Result::Win},
      {5, Result::Win, 30, 30, 55, 0, 3, false, Result::Win},
      {3, Result::Win, 30, 0, 55, -10, 4, false, Result::Win},
      {4, Result::Lose, -10, 0, 10, 10, 0, false, Result::Lose},
      {4, Result::Lose, -10, 0, 10, 10, 0, false, Result::Lose},
      {4, Result::Lose, -10, 0, 10, 10, 0, false, Result::OverLoseLimit},
  };
  Control(R"({"ArenaScore":500})");
  for (auto& battle : battles) {
    SCOPED_TRACE(&battle - battles);
    int score = Score(), jewels = Jewels(), points = Points();
    SabbathBattleResultResponse result = End(battle.Row, battle.End);
    const auto& mine = *result.MyUserSabbathResult;
    // The response carries the score and jewels from before the battle, with the gains listed
    // apart.
    EXPECT_EQ(std::tie(mine.SabbathScore, mine.TotalJewel), std::tie(score, jewels));
    EXPECT_EQ(std::tie(mine.ReceivedSabbathScore, mine.ReceivedDailyBonusSabbathScore, mine.ReceivedSabbathPoint),
              std::tie(battle.Score, battle.Bonus, battle.Points));
    EXPECT_EQ(mine.IsRankUp, battle.IsRankUp);
    EXPECT_EQ(result.TargetUserSabbathResult->ReceivedSabbathScore, battle.DefenderScore);
    EXPECT_EQ(Score(), score + battle.Score + battle.Bonus);
    // A bonus win brings 30 jewels and 20 arena points on top of the doubled score.
    EXPECT_EQ(Jewels(), jewels + (battle.Bonus ? 30 : 0));
    EXPECT_EQ(Points(), points + battle.Points + (battle.Bonus ? 20 : 0));
    auto list = List();
    EXPECT_EQ(list->ConsecutiveWinsCount, battle.Streak);
    EXPECT_EQ(list->OpponentList[battle.Row - 1]->ResultKind, battle.RowResult);
  }
  // Four wins in eight attacks; the draw counts as an attack that was not won.
  EXPECT_EQ(Past()->PastRecord->CurrentRecord->WinRate, "50");
  EXPECT_EQ(Past()->PastRecord->CurrentRecord->DefenseRate, "");
}

TEST_F(ArenaTest, EachBattleButATestGivesExperience) {
  const int nextLevel = PlayerLevels.StartOf(6);
  // One point short of level 6, so the 10 points of the first battle end at 9 above the threshold.
  AddExperience(Player(), nextLevel - 1 - ExperienceOf(Player()));
  Control(R"({"ArenaBattle": {"RivalHp": 1}})");
  Rec<BattleResultResponse> result = FightOut();
  EXPECT_EQ(ExperienceOf(Player()), nextLevel + 9);
  EXPECT_EQ(result->UserLvUp->AfterLv, 6);
  EXPECT_EQ(result->SabbathBattleResult->MyUserSabbathResult->UserProfile->UserLv, 5) << "it rises on the next page";

  Control(R"({"ArenaBattle": {"Row": 2}})");
  Ask("SabbathBattle/Retire");
  // A battle given up still gives 5 points.
  EXPECT_EQ(ExperienceOf(Player()), nextLevel + 14);
  Control(R"({"ArenaBattle": {"IsDemo": true, "RivalHp": 1}})");
  FightOut();
  EXPECT_EQ(ExperienceOf(Player()), nextLevel + 14);
}

TEST_F(ArenaTest, ABattleAcrossMidnightTakesTheBonusOfTheDayOnWhichItBegan) {
  // Two wins leave one of the day's three bonuses, three wins leave none.
  for (int winsBefore : {2, 3}) {
    SCOPED_TRACE(winsBefore);
    Begin("regular");
    SetTime("2030-01-02 23:57:00");
    for (int row = 1; row <= winsBefore; row++) End(row, Result::Win);
    Control(R"({"ArenaBattle": {"Row": 4, "RivalHp": 1}})");
    SetTime("2030-01-03 00:02:00");
    EXPECT_EQ(FightOut()->SabbathBattleResult->MyUserSabbathResult->IsDailyBonus, winsBefore < 3);
    // The new day's three are untouched in both cases, as the battle is charged to the day it
    // began.
    EXPECT_EQ(List()->RemainDailyBonusCount, 3);
  }
}

TEST_F(ArenaTest, AStreakOutlivesABeatenListAndStrengthensTheAttackerUpToTenWins) {
  // Measured before the first win, so it contains no streak bonus.
  const int plain = PlanArenaBattle(Player(), OnRow(1)).Allies[0].Atk;
  for (int wins = 1; wins <= 12; wins++) {
    // Goes through rows 1 to 5 again and again. Beating the fifth completes the list, and the next
    // look draws another, so row 5 is open for the plan below after each win.
    End((wins - 1) % 5 + 1, Result::Win);
    // One win gives nothing, two give 4 percent, and ten or more stay at 20.
    int percent = wins < 2 ? 0 : 2 * std::min(wins, 10);
    EXPECT_EQ(PlanArenaBattle(Player(), OnRow(5)).Allies[0].Atk, plain + plain * percent / 100) << wins;
  }
}

TEST_F(ArenaTest, ForgedStartsAreRefusedAndTakeNothing) {
  // Prepares two closed rows: row 1 is beaten, and row 2 has reached its limit of three losses.
  End(1, Result::Win);
  for (int i = 0; i < 3; i++) End(2, Result::Lose);
  // An opponent who can be fought, so that the starts using this id are refused for their other
  // values.
  const int open = OnRow(3).OpponentUserId;
  const Start forged[] = {
      OnRow(1),
      OnRow(2),
      {1, std::stoi(SampleUserId(40)), SabbathUserKind::User},
      {1, std::stoi(_client.UserId), SabbathUserKind::User},
      {1, open, SabbathUserKind::Npc},
      {2, open, SabbathUserKind::User},  // an empty deck
      {101, open, SabbathUserKind::User},
      {11, open, SabbathUserKind::User},
      {1, open, SabbathUserKind::User, true},  // no deck has been saved for a test
  };
  for (const Start& start : forged) EXPECT_EQ(CodeOf(StartPath, start), Refused) << engine::Json::Write(start);
  // Still the full 5, as neither End nor a refused start takes stamina.
  EXPECT_EQ(Stamina(), 5);

  Begin("broke");
  EXPECT_EQ(CodeOf(StartPath, OnRow(1)), Refused);
  Begin("settled");
  EXPECT_NE(CodeOf("Sabbath"), ErrorCodeKind{});
}

// A repeated request must not cost twice, while a start against someone else gives up the open
// battle as a loss. Two different starts therefore take 2 of 5 stamina.
TEST_F(ArenaTest, ARepeatedStartTakesNothingAndAnotherGivesTheFirstUp) {
  Ask(StartPath, OnRow(1));
  Ask(StartPath, OnRow(1));
  EXPECT_EQ(Stamina(), 4);
  EXPECT_TRUE(Past()->AttackHistoryList.empty());

  Ask(StartPath, OnRow(2));
  Ask("SabbathBattle/Retire");
  EXPECT_EQ(Stamina(), 3);
  for (int row : {0, 1}) EXPECT_EQ(List()->OpponentList[row]->ResultKind, Result::Lose);
  // Two losses at 10 points each leave the score at 0, not below it.
  EXPECT_EQ(Score(), 0);
}

TEST_F(ArenaTest, TheDefenderFindsTheBattleInHerHistory) {
  Client veteran = AddPlayer("veteran");
  // Enough points for the defender to lose 10; at 0 the loss would not show.
  Player().Edit<ArenaStanding>().Score = 100;
  std::swap(_client, veteran);
  // Draws the veteran's list, on which the first player must stand before the start below is
  // accepted.
  List();
  Ask(StartPath, Start{1, std::stoi(veteran.UserId), SabbathUserKind::User});
  EXPECT_EQ(FightOut()->SabbathBattleResult->TargetUserSabbathResult->ReceivedSabbathScore, -10);

  // Back to the defender. From here the variable holds the attacker again.
  std::swap(_client, veteran);
  auto past = Past();
  ASSERT_EQ(past->AttackHistoryList.size(), 1u);
  EXPECT_EQ(past->AttackHistoryList[0]->UserInfo->UserId, veteran.UserId);
  EXPECT_FALSE(past->AttackHistoryList[0]->IsAttack);
  // The history keeps the result from its owner's side: the attacker's win is her loss.
  EXPECT_EQ(past->AttackHistoryList[0]->ResultKind, Result::Lose);
  EXPECT_EQ(Score(), 90);
}

// The rival is the player's own id with the demo flag, and the defence is read from the test deck,
// not from the saved defence.
TEST_F(ArenaTest, ATestFightsTheWorkingCopyAndChangesNothing) {
  Deck tested;
  tested.At(1, Deck::MainSlot) = DeckOf(Player(), 1).At(2, Deck::MainSlot);
  SaveDeck(Player(), Define::Deck::DefenseTestDeckNumber, tested);
  auto data = Ask("Sabbath/GetDemoBattleData").SabbathGetDemoBattleDataResponse;
  EXPECT_EQ(data->TestBattleData->DefenseUnitList[0]->Card->UserCardId, tested.At(1, Deck::MainSlot));

  Ask(StartPath, Start{1, std::stoi(_client.UserId), SabbathUserKind::User, true});
  // Four units of deck 1 and the one unit of the tested defence.
  EXPECT_EQ(Ask("SabbathBattle/GetBattleData").BattleGetBattleDataResponse->Units.size(), 5u);
  FightOut();
  EXPECT_EQ(Stamina(), 5);
  EXPECT_EQ(Score(), 0);
  EXPECT_TRUE(Past()->AttackHistoryList.empty());
}

// A card that is only in the test deck does not count as in use. It can be exchanged, and its slot
// in that deck is then empty.
TEST_F(ArenaTest, ATestedDefenceHoldsNoCardBack) {
  int card = AddCard(Player(), NewCard(Player().Catalogue, 504)).Id;
  Deck tested;
  tested.At(1, Deck::MainSlot) = card;
  SaveDeck(Player(), Define::Deck::DefenseTestDeckNumber, tested);
  EXPECT_FALSE(DescribeCard(Player(), Player().Mine<CardBox>().Get(card))->InUnit);
  Ask("Card/Exchange", CardExchangeRequest{{card}});
  auto decks = Ask("Deck/GetDeckList", DeckGetDeckListRequest{{DeckKind::Sabbath}}).DeckGetDeckListResponse;
  EXPECT_EQ(decks->DeckList.back()->UnitList[0]->CardList[0]->Card->UserCardId, 0);
}

TEST_F(ArenaTest, ThreeRefreshesADayAreFreeAndAllAMinuteApart) {
  using enum SabbathOpponentUpdateKind;
  auto info = Ask("Sabbath/GetUpdateOpponentListInfo").SabbathGetUpdateOpponentListInfoResponse;
  // Holds before the first refresh too, when no refresh time has been set by the player.
  EXPECT_TRUE(engine::DateTime::Parse(info->UpdateRecoveredTime));
  // Starts a streak, so that the refreshes below have one to end.
  End(1, Result::Win);
  const int jewels = Jewels();
  for (int i = 0; i < 3; i++) {
    EXPECT_EQ(Refresh(FREE), ErrorCodeKind{});
    Pass({0, 0, 59});
    // Asks with jewels, so the refusal comes from the missing second and not from the count of
    // free refreshes.
    EXPECT_EQ(Refresh(JEWEL), Refused);
    Pass({0, 0, 1});
  }
  EXPECT_EQ(List()->ConsecutiveWinsCount, 0);
  // The minute is over, so here it is the fourth free refresh that is refused.
  EXPECT_EQ(Refresh(FREE), Refused);
  EXPECT_EQ(Refresh(JEWEL), ErrorCodeKind{});
  EXPECT_EQ(Jewels(), jewels - 20);

  Pass({0, 1, 0});
  // Leaves 19 jewels, one less than a refresh costs.
  Spend(Player(), Things::Jewels(Jewels() - 19));
  EXPECT_NE(Refresh(JEWEL), ErrorCodeKind{});
  // The next day brings free refreshes again, without any jewels being needed.
  Pass(engine::TimeSpan::FromDays(1));
  EXPECT_EQ(Refresh(FREE), ErrorCodeKind{});
}

TEST_F(ArenaTest, TheWeekPaysOnceHoweverLongThePlayerStaysAway) {
  // The win adds 30 and a bonus of 30, so the week ends at 2560, which is twelve full steps of 200
  // and rank 1_1.
  Control(R"({"ArenaScore":2500})");
  End(1, Result::Win);
  const Thing thread = Things::Of(ThingKind::Thread, 2);
  const int threads = Owned(Player(), thread);
  Pass(engine::TimeSpan::FromDays(30));

  auto reward = Ask("Home").HomeResponse->SabbathWeeklyReward;
  EXPECT_EQ(reward->UserSabbathRank->RankId, "1_1");
  EXPECT_EQ(reward->UserSabbathRank->Ranking, 1);
  // The reward is shown and paid at the first visit alone, though several weeks have ended in the
  // 30 days.
  EXPECT_FALSE(Ask("Home").HomeResponse->SabbathWeeklyReward.Has());
  EXPECT_EQ(Owned(Player(), thread), threads + 1);

  auto past = Past();
  EXPECT_FALSE(past->AttackHistoryList[0]->IsAttack) << "a sample player has come by overnight";
  // The score is halved once, not for each week away. The margin of 10 allows for the sample
  // player's attack.
  EXPECT_NEAR(Score(), 2560 / 2, 10);
  EXPECT_EQ(past->PastRecord->PreviousRecord->Score, 2560);
  auto rankings = Ask("Sabbath/GetRankingList").SabbathGetSabbathRankingListResponse->WeeklyRankingList;
  // This list starts two places above the player, so she is its third entry.
  EXPECT_EQ(rankings[1]->RankingList[2]->UserInfo->UserId, _client.UserId);
  EXPECT_EQ(rankings[2]->RankingList[0]->UserInfo->UserId, _client.UserId);

  Pass(engine::TimeSpan::FromDays(7));
  EXPECT_FALSE(Ask("Home").HomeResponse->SabbathWeeklyReward.Has()) << "she has attacked nobody";
  // The week without battles does not replace the best record.
  EXPECT_EQ(Past()->PastRecord->MaxRecord->Score, 2560);
}

}  // namespace
}  // namespace server
