/*
 * Plays the weekly events through the requests a client sends and checks the answers, with a look
 * into the player's own records where an answer would not tell. Each test starts from a named
 * situation through Begin, then moves the clock with SetTime or Pass and saves long play with
 * Control orders. The helpers share the client in _client and its running battle: a stage has to
 * be started before Win can fight it out, and swapping _client changes whose gifts are looked at.
 * Much turns on Monday, when one week's scores end and the next period opens.
 */
#include "game/net/records/Battle.h"
#include "game/net/records/Common.h"
#include "game/net/records/Episodes.h"
#include "game/net/records/Events.h"
#include "game/net/records/Profiles.h"
#include "game/net/records/Quests.h"
#include "server/RulesTest.h"
#include "server/core/player/GiftBox.h"
#include "server/core/player/Inventory.h"
#include "server/quest/QuestRows.h"

namespace server {

namespace {

class EventRulesTest : public RulesTest {
protected:
  static constexpr QuestKind Nymph = QuestKind::NymphEvent, Tower = QuestKind::Tower;

  ErrorCodeKind Start(QuestKind kind, const std::string& stageId) {
    return CodeOf("QuestSelector/InitializeStage", QuestSelectorInitializeStageRequest{1, kind, stageId});
  }
  // Plays turn after turn until the state is no longer InBattle. It does not check who won; that
  // shows only in what a test expects next.
  Rec<BattleResultResponse> Win() {
    for (;;) {
      auto answer = Ask("QuestBattle/ExecuteSkill").BattleExecuteSkillResponse;
      if (answer->BattleStateKind != BattleStateKind::InBattle) return answer->Result;
    }
  }
  Rec<NymphEventTopResponse> NymphTop() { return Ask("NymphEvent").NymphEventTopResponse; }
  Rec<TowerTopResponse> TowerTop() { return Ask("Tower").TowerTopResponse; }
  ErrorCodeKind Read(EpisodeStoryKind story, const std::string& id) {
    return CodeOf("Episode/ReadEpisode", EpisodeReadEpisodeRequest{story, "1", id});
  }
  ErrorCodeKind Choose(QuestDifficultyKind difficulty) {
    return CodeOf("Tower/ChangeDifficultyKind", TowerChangeDifficultyKindRequest{Tower, difficulty, "6_1"});
  }
  // The jewels of the ranking's gifts.
  std::vector<int> RankGifts() {
    std::vector<int> amounts;
    for (const Gift& gift : Player().Mine<GiftBox>().Gifts) {
      // The box may hold other gifts, so those of the ranking are told by the start of their
      // message.
      if (gift.Message.starts_with("なみだ集め")) amounts.push_back(gift.Thing.Amount);
    }
    return amounts;
  }
};

TEST_F(EventRulesTest, StagesStartOnlyInThePeriod) {
  Begin("veteran");
  // The week turns on Monday, 2030-01-07, at 5:00; the counting begins two hours before that, the
  // announcing one hour before. The first case is the last second of play, and {} stands for no
  // error.
  const std::pair<const char*, ErrorCodeKind> cases[]{{"2030-01-07 02:59:59", {}},
                                                      {"2030-01-07 03:00:00", ErrorCodeKind::EventQuestInAggregateTime},
                                                      {"2030-01-07 04:00:00", ErrorCodeKind::EventQuestOutOfTerm},
                                                      {"2030-01-07 05:00:00", {}}};
  for (auto [time, code] : cases) {
    SetTime(time);
    EXPECT_EQ(Start(Nymph, "1_1_1"), code) << time;
    EXPECT_EQ(Start(Tower, "1_1_1"), ErrorCodeKind{}) << time;
  }
  // Kind 6 is the tower. The loop has just shown it open at this hour, so the refusal and the
  // missing menu entry both come from the order.
  Control(R"({"Schedule": {"Kind": 6, "Schedule": 4}})");
  EXPECT_EQ(CodeOf("Tower"), ErrorCodeKind::EventQuestOutOfTerm);
  auto menu = Ask("QuestSelector/GetQuestList").QuestSelectorGetQuestListResponse;
  EXPECT_EQ(std::ranges::count(menu->QuestInformationList, "towerEvent",
                               [](auto& one) { return one->Button->TransitionCode; }),
            0);

  Begin("settled");
  EXPECT_EQ(CodeOf("NymphEvent"), ErrorCodeKind::Unlock);
}

TEST_F(EventRulesTest, ABattleAddsThePointsOfItsTargetsAndSpendingLeavesTheRank) {
  Begin("veteran");
  int held = NymphTop()->CurrentBonusPoint;
  ASSERT_EQ(Start(Nymph, "1_1_1"), ErrorCodeKind{});
  int dropped = 0;
  auto master = Ask("QuestBattle/GetBattleData").BattleGetBattleDataResponse->NymphEventMaster;
  for (auto& target : master->EventTargetList) {
    // The enemies of this stage are at level 5: 5 + 5 / 5 = 6 points, and five times that for a
    // rare one. The dice decide which are rare, so the sum is gathered from the answer.
    EXPECT_EQ(target->DropEventPoint, target->IsRareTarget ? 30 : 6);
    dropped += target->DropEventPoint;
  }
  auto result = Win()->NymphEventBattleResult;
  EXPECT_EQ(result->GetEventPoint, dropped);
  EXPECT_TRUE(result->InPeriod);
  // Only the tears in hand may fall by these 10; the week's points, and with them the rank, have
  // to stay.
  Spend(Player(), Things::Of(ThingKind::Tear, 1, 10));
  EXPECT_EQ(NymphTop()->CurrentBonusPoint, held + dropped - 10);
  EXPECT_EQ(NymphTop()->TotalBonusPoint, dropped);
  EXPECT_EQ(NymphTop()->UserEventRank->Rank, result->Rank);
}

TEST_F(EventRulesTest, ABattleThatOutlastsItsWeekRanksAndClearsNothing) {
  Begin("veteran");
  ASSERT_EQ(Start(Nymph, "1_1_1"), ErrorCodeKind{});
  // An hour into the new week the event is in its period again, so it is the week noted in the
  // battle's plan that has to keep the points out.
  SetTime("2030-01-07 06:00:00");
  auto result = Win()->NymphEventBattleResult;
  EXPECT_FALSE(result->InPeriod);
  EXPECT_EQ(NymphTop()->CurrentBonusPoint, result->InitialEventPoint + result->GetEventPoint);
  EXPECT_EQ(NymphTop()->TotalBonusPoint, 0);
  EXPECT_FALSE(NymphTop()->StageList[1]->HasReleased);
}

TEST_F(EventRulesTest, RanksArePaidOnceAlsoToWhoIsAway) {
  Begin("regular");
  Control(R"({"NymphPoints": 2500})");
  Client away = AddPlayer("regular");
  auto rankings = Ask("NymphEvent/GetRankingList").NymphEventGetRankingListResponse->RankingList;
  // Her 2500 points give her the second place, index 1. The other list therefore runs from the top
  // to ten places below her: 1 + 1 + 10 = 12 rows.
  EXPECT_EQ(rankings[0]->UserRankList[1]->UserInfo->UserId, _client.UserId);
  EXPECT_EQ(rankings[1]->UserRankList.size(), 12u);
  auto bands = Ask("NymphEvent/GetRankRewardList").NymphEventGetRankRewardListResponse->RewardList;
  EXPECT_EQ(bands[1]->BorderPoint, rankings[0]->UserRankList[9]->Point);

  // Three weeks end here, but the first erases her score, so only one gift can come.
  Pass(engine::TimeSpan::FromDays(21));
  std::swap(_client, away);
  EXPECT_EQ(RankGifts(), std::vector<int>{}) << "she has no point";
  std::swap(_client, away);
  EXPECT_EQ(RankGifts(), std::vector{100}) << "the sample players have gone on";
  Pass(engine::TimeSpan::FromDays(7));
  EXPECT_EQ(RankGifts(), std::vector{100});
}

TEST_F(EventRulesTest, OpeningsAndEndingsAreDueUntilTheyAreRead) {
  Begin("events_unseen");
  // Puts what is due into one string: the ids of the Nymph episodes that were sent, then o and e
  // for the tower. The tower sends both episodes in any case and tells by its flags whether they
  // are due.
  auto due = [&] {
    auto nymph = NymphTop();
    auto tower = TowerTop();
    EXPECT_TRUE(tower->OpeningEpisode.Has() && tower->EndingEpisode.Has());
    return nymph->OpeningEpisode->EpisodeId + nymph->EndingEpisode->EpisodeId + (tower->IsFirstTime ? "o" : "") +
           (tower->IsFirstTimeFinish ? "e" : "");
  };
  EXPECT_EQ(due(), "1o");
  EXPECT_EQ(Read(EpisodeStoryKind::Nymph, "4"), ErrorCodeKind::InvalidRequest);
  EXPECT_EQ(Read(EpisodeStoryKind::Tower, "2"), ErrorCodeKind::InvalidRequest);
  Read(EpisodeStoryKind::Nymph, "1");
  Read(EpisodeStoryKind::Tower, "1");
  Restart();
  LogIn();
  EXPECT_EQ(due(), "");
  Control(R"({"Time": "2030-01-07 03:30:00", "ClearEvent": {"Kind": 6, "Stage": "1_1_25"}})");
  EXPECT_EQ(due(), "4e");
  Read(EpisodeStoryKind::Nymph, "4");
  Read(EpisodeStoryKind::Tower, "2");
  Pass(engine::TimeSpan::FromDays(7));
  EXPECT_EQ(due(), "");
}

TEST_F(EventRulesTest, AStoryThatWasOpenStaysOpenInLaterWeeks) {
  Begin("veteran");
  auto open = [&](EpisodeStoryKind story) {
    std::string ids;
    auto list = Ask("Episode/GetEpisodeList", EpisodeGetEpisodeListRequest{story, "1"}).EpisodeGetEpisodeListResponse;
    for (const auto& episode : list->EpisodeList) ids += episode->IsAvailable ? episode->EpisodeId : "";
    return ids;
  };
  Control(R"({"ClearEvent": {"Kind": 3, "Stage": "1_1_4"}})");
  Control(R"({"ClearEvent": {"Kind": 6, "Stage": "1_2_20"}})");
  Pass(engine::TimeSpan::FromDays(21));
  EXPECT_EQ(open(EpisodeStoryKind::Nymph), "123");
  EXPECT_EQ(open(EpisodeStoryKind::Tower), "1234");

  // Between 3:00 and 5:00 the old period is over and the next has not begun, which opens the
  // fourth episode. From 5:00 it stays in the list, yet is not offered as the ending of a period
  // that has just started.
  SetTime("2030-01-28 04:30:00");
  EXPECT_EQ(open(EpisodeStoryKind::Nymph), "1234") << "the end of the period opens the ending";
  SetTime("2030-01-28 05:00:00");
  EXPECT_EQ(open(EpisodeStoryKind::Nymph), "1234");
  EXPECT_FALSE(NymphTop()->EndingEpisode.Has()) << "the new period has just begun";
  Control(R"({"ClearEvent": {"Kind": 3, "Stage": "1_1_5"}})");
  Pass(engine::TimeSpan::FromDays(7));
  EXPECT_EQ(NymphTop()->EndingEpisode->EpisodeId, "4") << "she has won it, and was not there since";
}

TEST_F(EventRulesTest, TheTowerIsClimbedInOrderAndBeginsAnewEachWeek) {
  Begin("veteran");
  EXPECT_EQ(Start(Tower, "1_1_2"), ErrorCodeKind::InvalidRequest);
  EXPECT_EQ(Choose(QuestDifficultyKind::Hard), ErrorCodeKind::InvalidRequest);
  auto firstRewards = [&] {
    Start(Tower, "1_1_1");
    auto rewards = Win()->QuestBattleResult;
    EXPECT_TRUE(rewards->VictoryRewardList.empty());
    return rewards->FirstVictoryRewardList.size();
  };
  EXPECT_EQ(firstRewards(), 1u);
  EXPECT_EQ(firstRewards(), 0u);
  EXPECT_TRUE(TowerTop()->StageList[1]->IsReady);

  // Hard's third floor implies all 25 of Normal, so the floor to climb is 26 there, and 4 once
  // Hard is chosen. Hell stays shut, as Hard is not finished.
  Control(R"({"ClearEvent": {"Kind": 6, "Stage": "1_2_3"}})");
  EXPECT_EQ(TowerTop()->CurrentFloorNumber, 26);
  EXPECT_EQ(Choose(QuestDifficultyKind::Hell), ErrorCodeKind::InvalidRequest);
  EXPECT_EQ(Choose(QuestDifficultyKind::Hard), ErrorCodeKind{});
  EXPECT_EQ(TowerTop()->CurrentFloorNumber, 4);

  // Leaves a battle open over the turn of the week. 25 + 3 = 28 floors were climbed; ten less are
  // 18, so the next is 19 and the gift is 18 * 20 = 360.
  EXPECT_EQ(Start(Tower, "1_2_4"), ErrorCodeKind{});
  Pass(engine::TimeSpan::FromDays(7));
  Ask("QuestBattle/Retire");
  EXPECT_EQ(TowerTop()->CurrentDifficultyKind, QuestDifficultyKind::Normal);
  EXPECT_EQ(TowerTop()->CurrentFloorNumber, 19) << "ten floors below Hard's third";
  std::vector<int> paid;
  for (const Gift& gift : Player().Mine<GiftBox>().Gifts) {
    if (gift.Message.starts_with("星見の塔")) paid.push_back(gift.Thing.Amount);
  }
  EXPECT_EQ(paid, std::vector{18 * 20});

  Pass(engine::TimeSpan::FromDays(14));
  EXPECT_EQ(TowerTop()->CurrentFloorNumber, 9) << "a week away costs ten floors";
}

TEST_F(EventRulesTest, WhoHasWonTheLastStageMeetsStrongerEnemiesFromThenOn) {
  Begin("veteran");
  auto levels = [&] {
    auto stages = NymphTop()->StageList;
    return std::pair(stages.front()->EnemyInfoList[0]->Lv, stages.back()->EnemyInfoList[0]->Lv);
  };
  Control(R"({"ClearEvent": {"Kind": 3, "Stage": "1_1_4"}})");
  Pass(engine::TimeSpan::FromDays(7));
  EXPECT_EQ(levels(), std::pair(5, 70));
  Control(R"({"ClearEvent": {"Kind": 3, "Stage": "1_1_5"}})");
  Pass(engine::TimeSpan::FromDays(7));
  // Taken from the table, so the test holds for any positive gain; at 0 the comparison after it
  // would prove nothing.
  const int gain = Player().Catalogue.Get<QuestKindRow>(Nymph).WeeklyLevels;
  EXPECT_GT(gain, 0);
  EXPECT_EQ(levels(), std::pair(5 + gain, 70 + gain));
  Pass(engine::TimeSpan::FromDays(7));
  EXPECT_EQ(levels(), std::pair(5 + gain, 70 + gain)) << "a week without that victory adds nothing";
}

}  // namespace

}  // namespace server
