/*
 * Plays the raid window against a test server and checks what the player meets: the steps on
 * entering, the merging of pages, the way back and a refused stage. The window tests open a
 * situation by name, act through the player or the window, and then read the data or the scene.
 * Entry is run first where the steps of entering would stand in the way of touches. The last two
 * tests need no window and check texts from tables of cases.
 */
#include "game/raid/TeamRaidWindow.h"

#include "engine/camera/CameraBrain.h"
#include "engine/render/Camera.h"
#include "engine/render/Light.h"
#include "game/core/define/TeamRaid.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/framework/window/MainCanvas.h"
#include "game/framework/window/OnlineWindowTest.h"
#include "game/net/records/Quests.h"
#include "game/raid/TeamRaidController.h"
#include "game/raid/TeamRaidData.h"
#include "game/raid/detail/TeamRaidTopBossDetailPanel.h"
#include "game/raid/lists/TeamRaidRankingRewardPopup.h"

namespace {

// Settle after Return lets the change of screen finish, so a test can look at the new screen at
// once.
class TeamRaidWindowTest : public OnlineWindowTest<TeamRaidWindow> {
protected:
  static TeamRaidData& Data() { return *Window().TeamRaidData(); }
  static std::string MainCamera() { return Common::MainCanvas().MainCamera()->SceneObject()->Name(); }
  static void Return() {
    Window().Return();
    Settle();
  }
  // What the player meets, in its order, until the screen takes touches again.
  std::string Entry() {
    std::vector<std::string> steps;
    auto meet = [&](const std::string& step) {
      // A step may stay visible for many frames, so it is noted only when first seen. The result
      // gives the order of first sight.
      if (std::ranges::count(steps, step) == 0) steps.push_back(step);
    };
    // The guard marks the time in which touches are blocked. The limit of 900 frames ends the loop
    // if it never goes.
    for (int frame = 0; frame < 900 && engine::Find("animation_guard"); frame++) {
      Step(1);
      if (engine::Find("TeamRaidTopLapPanel")) meet("lap");
      if (engine::Find("common_flash_large")) meet("defeat");
      if (!Common::PopUp().IsOpen()) continue;
      // Any popup other than the reward counts as the notice of removal.
      meet(engine::Find("reward_popup") ? "reward" : "removed");
      Common::PopUp().HideLastPopup();
      // Gives the popup 20 frames to close before the next look.
      Step(20);
    }
    // A guard that is still there puts "stuck " in front, which makes the comparison with the
    // expected steps fail.
    std::string all = engine::Find("animation_guard") ? "stuck " : "";
    for (const std::string& step : steps) all += step + " ";
    return all;
  }
};

TEST_F(TeamRaidWindowTest, TheTopAnswerDecidesTheStepsOfTheEntry) {
  using enum CorvaneServer::QuestSelectorQuestScheduleKind;
  // A new next stage alone decides little: at lap 1 with boss 1 there is no defeat to show, at lap
  // 2 with boss 1 both defeat and lap follow. Outside the battle period neither comes, though the
  // removal is still told.
  struct {
    int Lap, NextBoss;
    bool IsNew, IsRemoved, HasRewards;
    CorvaneServer::QuestSelectorQuestScheduleKind Schedule;
    std::string Steps;
  } cases[]{{1, 1, true, false, false, InPeriod, ""},
            {2, 3, false, false, true, InPeriod, "reward "},
            {1, 2, true, true, true, InPeriod, "removed defeat reward "},
            {2, 1, true, false, false, InPeriod, "defeat lap "},
            {2, 1, true, true, false, InAggregate, "removed "}};
  Open("captain", "teamRaid");
  // Gets the server's own first entry out of the way, so the cases start from a settled top.
  Entry();
  for (const auto& test : cases) {
    // The published answer is shared, so each case edits a deep copy of it.
    auto top = engine::DeepCopy(Data().TeamRaidResponse.Value());
    auto& answer = top.Edit();
    // NextBoss 3 marks bosses 1 and 2 as cleared, and the search for the first one not cleared
    // then finds 3.
    for (auto& stage : answer.StageList) stage.Edit().Stage.Edit().HasCleared = stage->Boss->Number < test.NextBoss;
    answer.NextStageId = "";  // then it is the first that is not cleared
    answer.CurrentLapCount = test.Lap;
    answer.IsNewNextStage = test.IsNew;
    answer.IsRemovedTeam = test.IsRemoved;
    answer.ScheduleKind = test.Schedule;
    answer.ReceivedRewardList = test.HasRewards ? answer.StageList[0]->VictoryRewardList : ItemRecords();
    // Publishing the answer is enough to make the open top screen play its entry again.
    Data().SetTop(top);
    EXPECT_EQ(Entry(), test.Steps);
    player.See("ねぼすけ竜モグ in boss_1");
    if (test.Schedule == InPeriod) player.See("NEXT in boss_" + std::to_string(test.NextBoss));
  }
}

TEST_F(TeamRaidWindowTest, OverlappingPagesAreMergedAndTheFirstPullAtTheTopAsksForNone) {
  using enum CorvaneServer::TeamRaidGetRankingKind;
  Open("many_teams", "teamRaid");
  Entry();
  auto logCount = [] { return Data().TeamRaidGetBattleLogListResponse.Value()->BattleLogList.size(); };
  EXPECT_EQ(logCount(), 20u);
  // The log grows from 20 to 30 entries over both pulls. An entry kept twice would raise the
  // count.
  for (int pull = 0; pull < 2; pull++) {
    player.Wheel("_teamRaidBattleLogScroller", 40);
    player.Pass(1);
    player.Wheel("_teamRaidBattleLogScroller", -3);
    player.Pass(1);
  }
  EXPECT_EQ(logCount(), 30u);

  player.Tap("ランキング");
  player.Pass(2);
  TeamRaidController& controller = *Window().TeamRaidController();
  // The calls are sent without waiting, so two of the same kind start from the same base rank as
  // long as no answer has come. Their pages then overlap entirely.
  for (auto kind : {Higher, Higher, Lower, Lower}) controller.GetMyTeamRanking(kind, false);
  Step(30);
  const auto teams = Data().MyTeamRaidGetTeamRankingResponse.Value()->RankingList;
  ASSERT_GT(teams.size(), 50u);
  // Ranks that rise by exactly one show that there is neither a double nor a gap.
  for (int i = 0; i < std::ssize(teams); i++) ASSERT_EQ(teams[i]->Rank, teams[0]->Rank + i);
  // The popup is opened a second time to show that it fills again after being closed. The second
  // round ends with it closed, which the last check relies on.
  for (int opening = 0; opening < 2; opening++) {
    player.See("ほしぞら団");
    player.Tap("閉じる");
    player.Pass(1);
    if (opening > 0) break;
    player.Tap("ランキング");
    player.Pass(2);
  }
  EXPECT_FALSE(Data().MyTeamRaidGetTeamRankingResponse.Value().Has());
}

TEST_F(TeamRaidWindowTest, TheWayBackLeadsThroughBossAndTopAndLeavesNoCameraOrLight) {
  Open("captain", "quest");
  auto count = [] {
    return std::pair(engine::FindAll<engine::Camera>().size(), engine::FindAll<engine::Light>().size());
  };
  Follow("quest");
  // Counted in the quest window, so the same window has to be open when the counts are compared.
  const auto before = count();
  Follow("teamRaid/quest/8_1/1_1_3");
  // Leads on to the unit screen, from which the way back starts.
  player.Tap("挑戦する");
  player.Wait("出発する");
  EXPECT_EQ(MainCamera(), "main_camera");
  Return();
  EXPECT_EQ(MainCamera(), "team_raid_boss_detail_camera");
  Return();
  // Leaves the camera 60 frames to arrive at its overview.
  Step(60);
  EXPECT_EQ(engine::Find("team_raid_top_camera")->Get<engine::CameraBrain>()->Live()->SceneObject()->Name(),
            "overview");
  Return();
  EXPECT_EQ(Common::Window().CurrentWindowKind(), Define::Window::WindowKind::QuestSelect);
  // The second visit is left by a transition code instead of Return, so both ways out have to give
  // back their cameras and lights.
  Follow("teamRaid/quest/8_1/1_1_1");
  Follow("quest");
  EXPECT_EQ(MainCamera(), "main_camera");
  EXPECT_EQ(count(), before);
}

TEST_F(TeamRaidWindowTest, ARefusedStageLeadsBackToTheTop) {
  Open("captain", "teamRaid/quest/8_1");  // no stage: the top
  Entry();
  // Has to be set before the tap, which sends the request for the stage.
  Fail(R"({"Path": "TeamRaid/GetStageDetail", "ErrorCode": 26000, "Message": "こみあっています"})");
  player.Tap("boss_3");
  player.Wait("こみあっています");
  Confirm();
  player.Wait("boss_3");
}

TEST(TeamRaidTextsTest, TheFirstObstacleIsTheReason) {
  namespace Reason = Define::TeamRaid::DisableText;
  // The period is judged first, then cleared, then whether it is the next stage, and stamina last.
  // Turns carried over stand in for stamina but for none of the others.
  const std::pair<TeamRaidTopBossDetailPanel::Standing, const char*> cases[]{
      {{.IsInPeriod = true, .IsNextStage = true, .HasStamina = true}, nullptr},
      {{.IsInPeriod = true, .IsNextStage = true, .CarryOverTurns = 3}, nullptr},
      {{.IsInPeriod = true, .IsNextStage = true}, Reason::TeamRaidNotEnoughStamina},
      {{.IsInPeriod = true, .IsCleared = true, .CarryOverTurns = 3}, Reason::TeamRaidAlreadyCleared},
      {{.IsInPeriod = true}, Reason::TeamRaidCannotChallenge},
      {{.IsCleared = true}, Reason::TeamRaidNotInPeriod},
      {{.IsNextStage = true, .HasStamina = true, .CarryOverTurns = 3}, Reason::TeamRaidNotInPeriod}};
  // EXPECT_STREQ takes null as equal to null only, so the cases without an obstacle need no branch
  // of their own.
  for (const auto& [standing, reason] : cases) EXPECT_STREQ(standing.Obstacle(), reason);
}

TEST(TeamRaidTextsTest, ARangeOfRanksMayBeOpen) {
  // A bound of 0 leaves that side open, and equal bounds give a single rank.
  const std::tuple<int, int, std::string> cases[]{
      {1, 1, "1位"}, {11, 20, "11位\n～\n20位"}, {0, 5, "～\n5位"}, {11, 0, "11位\n～"}};
  for (const auto& [min, max, text] : cases) EXPECT_EQ(TeamRaidRankingRewardPopup::RangeText(min, max), text);
}

}  // namespace
