/*
 * Plays missions through the server's requests and compares lists, badges, toasts and jewels with
 * the amounts expected. A test begins with a named kind of player, moves counters through Control,
 * Count or cleared quests, and reads the outcome back. The clock is moved as well, because daily
 * and weekly goals count anew when their time is over. The order within a test matters: what was
 * paid, told or counted stays in force for the lines below it.
 */
#include "server/mission/Missions.h"

#include "game/net/records/Common.h"
#include "game/net/records/Home.h"
#include "server/RulesTest.h"
#include "server/core/player/Counters.h"
#include "server/core/player/HomeButtons.h"
#include "server/core/player/Inventory.h"
#include "server/core/player/Progress.h"

namespace server {

class MissionsTest : public RulesTest {
protected:
  // "+" cleared, "=" paid.
  std::string Missions(const char* kind, const char* group) {
    std::string text;
    auto list = Ask("Mission/GetMissionList", MissionGetMissionListRequest{kind, group}).MissionGetMissionListResponse;
    for (auto& mission : list->MissionList) {
      // IsGotReward is asked first, so a mission that is both cleared and paid reads "=". An open
      // one with four wins reads "101_3:4 ".
      text += mission->MissionId + (mission->IsGotReward ? "=" : mission->IsClear ? "+" : ":");
      text += std::to_string(mission->AchievedCount) + " ";
    }
    return text;
  }
  std::string Toasts(const std::string& counter, int amount) {
    Call& call = Player();
    Count(call, counter, amount);
    std::string ids;
    // The exchange leaves an empty list behind, so goals told for one count do not turn up again
    // in the next.
    for (auto& toast : std::exchange(call.Common.MissionProgressList, {})) ids += toast->MissionId + " ";
    return ids;
  }
  int Jewels() { return Owned(Player(), Things::Jewels(1)); }
};

TEST_F(MissionsTest, DailyOnesPayOnceAndBeginAnewEachDay) {
  Begin("settled");
  int jewels = Jewels();
  Control(R"({"Count": {"win": 4}})");
  // Four wins clear 101_2, whose count stops at its goal of 3, while 101_3 stays open at 4. The
  // badge below equals the two "+" marks.
  EXPECT_EQ(Missions("101", "101_3"), "101_1+1 101_2+3 101_3:4 101_4:0 101_3_6:0 ");
  EXPECT_EQ(HomeButtonsOf(Player())->Mission->BadgeText, "2");
  auto receive = [&](const char* id) { return CodeOf("Mission/Receive", MissionReceiveRequest{"101", "101_3", id}); };
  EXPECT_EQ(receive("101_1"), ErrorCodeKind{});
  // The first is already paid, the second is not cleared, and the third is not in the list of
  // group 101_3.
  for (const char* refused : {"101_1", "101_3", "201_1"}) EXPECT_NE(receive(refused), ErrorCodeKind{}) << refused;
  // A paid mission moves to the end of the list.
  EXPECT_EQ(Missions("101", "101_3"), "101_2+3 101_3:4 101_4:0 101_3_6:0 101_1=1 ");
  EXPECT_EQ(Jewels(), jewels + 50);

  SetTime("2030-01-03 00:00:00");
  // 101_2 was cleared the day before but not collected, and its reward cannot be had after the
  // change of day.
  EXPECT_EQ(receive("101_2"), ErrorCodeKind::OutOfTerm);
  EXPECT_EQ(Missions("101", "101_3"), "101_1+1 101_2:0 101_3:0 101_4:0 101_3_6:0 ");
}

TEST_F(MissionsTest, ReceivingAllPaysWhatIsClearedOnce) {
  Begin("regular");
  int jewels = Jewels();
  auto paid = Ask("Mission/ReceiveAll", MissionReceiveAllRequest{"201", "201_2_1"}).MissionReceiveAllResponse->ItemList;
  ASSERT_EQ(paid.size(), 2u);  // three bosses, and the keyword of level 5
  EXPECT_EQ(paid[0]->Amount, 300);
  EXPECT_EQ(CodeOf("Mission/ReceiveAll", MissionReceiveAllRequest{"201", "201_2_1"}), ErrorCodeKind::InvalidRequest);
  // Group 101_3 is asked for under "3" here, not under "101" as above.
  EXPECT_EQ(CodeOf("Mission/ReceiveAll", MissionReceiveAllRequest{"3", "101_3"}), ErrorCodeKind::InvalidRequest);
  EXPECT_EQ(Jewels(), jewels + 300);
}

TEST_F(MissionsTest, EachGoalIsToldAsItIsReached) {
  Begin("settled");
  EXPECT_EQ(Toasts(Counter::Win, 2), "");
  // Two wins and eight more make ten, which passes the goal of 3 and that of 101_3. The next win
  // tells nothing, as a goal is told once.
  EXPECT_EQ(Toasts(Counter::Win, 8), "101_2 101_3 ");
  EXPECT_EQ(Toasts(Counter::Win, 1), "");
  EXPECT_EQ(Toasts(Counter::Enhance, 1), "101_4 201_16 ");
  Pass(engine::TimeSpan::FromDays(1));
  // A day later only the daily 101_4 is told again; 201_16 was reached for good.
  EXPECT_EQ(Toasts(Counter::Enhance, 1), "101_4 ");
  Begin("newcomer");
  EXPECT_EQ(Toasts(Counter::Enhance, 1), "");
}

TEST_F(MissionsTest, EventsWaitForTheirUnlockAndRunByTheWeek) {
  Begin("settled");
  auto groups = [&] {
    return Ask("Mission/GetMissionCategoryList").MissionGetMissionCategoryListResponse->MissionCategoryList;
  };
  EXPECT_EQ(groups().size(), 4u);
  EXPECT_EQ(CodeOf("Mission/GetMissionList", MissionGetMissionListRequest{"3", "3_1"}), ErrorCodeKind::Unlock);
  Control(R"({"Clear": ["1_1_6", "1_3_6"], "Count": {"event_point": 1000}})");
  MarkCleared(Player(), QuestKind{5}, "2_1_1");
  EXPECT_EQ(groups().size(), 8u);
  auto nymph = DescribeMissionCategories(Player(), "nymph").at(0);
  EXPECT_EQ(nymph->BadgeCount, 2);
  EXPECT_EQ(nymph->EndDateTime, "2030/01/07 04:59");
  // This is one minute past the end given above, so the count of "nymph" has begun anew, while
  // "challenge:2" still has something to collect.
  SetTime("2030-01-07 05:00:00");
  EXPECT_EQ(DescribeMissionCategories(Player(), "nymph").at(0)->BadgeCount, 0);
  EXPECT_EQ(DescribeMissionCategories(Player(), "challenge:2").at(0)->BadgeCount, 1);
}

}  // namespace server
