/*
 * These tests open the mission window through a transition code or through Open, then move time,
 * taps and the back key along and compare what is shown with what was recorded. Open hands over
 * categories before Show and collects the window's closing sums in _closings. The later tests
 * write straight into the window's data or call its controller, so that a chosen value reaches the
 * rows or the analytics without play.
 */
#include "game/services/mission/MissionWindow.h"

#include "engine/services/Recorder.h"
#include "engine/ui/Image.h"
#include "game/boot/AnalyticsUtility.h"
#include "game/framework/window/MainCanvas.h"
#include "game/services/mission/MissionController.h"
#include "game/services/mission/MissionData.h"
#include "game/services/mission/MissionItemCellView.h"
#include "game/services/reward/SharedPopUpTest.h"
#include "game/widgets/gauge/SimpleGauge.h"
#include "game/widgets/picture/ImageLoader.h"

class MissionWindowTest : public SharedPopUpTest {
protected:
  // Only group, name and badge vary; the record is shared with the window, so a test that keeps
  // its vector can watch BadgeCount fall.
  static MissionWindow::Category Category(const std::string& group, const std::string& name, int badge) {
    return MissionWindow::Category::New({.MissionCategoryKind = CorvaneServer::MissionCategoryKind::LimitedQuest,
                                         .MissionGroupId = group,
                                         .MissionName = name,
                                         .IconAssetName = "ui--mission--icon--crown",
                                         .HeaderAssetName = "ui--banner--mission--" + group,
                                         .BadgeCount = badge});
  }
  void Open(const std::vector<MissionWindow::Category>& categories, bool isChallenge) {
    MissionWindow& window = *Common::MainCanvas().MissionWindow();
    // back() needs an element, so an empty list leaves the current category unset. Otherwise the
    // last one is opened: group 3_4 in the first test.
    if (!categories.empty()) window.SetCurrentMissionCategory(categories.back());
    window.SetEventMissionData(categories, isChallenge);
    window.Show();
    window.OnClosedAfterReceivedAsObservable().Subscribe(engine::App::Owner(),
                                                         [this](int badges) { _closings.push_back(badges); });
  }
  void Back() {
    player.PressKey("back");
    player.Pass(0.5f);
  }

  // One entry for each closing that reported receipts; it stays empty while the window is open.
  std::vector<int> _closings;
};

TEST_F(MissionWindowTest, AnOpenersCategoriesKeepTheirBadgesAndItHearsOfReceiptsOnce) {
  _server->Control(
      R"({"Clear": ["1_1_6", "1_3_6"], "Count": {"clear:5:2_1_1": 1, "clear:5:2_1_2": 1, "clear:5:2_1_3": 1}})");
  std::vector categories{Category("3_3", "ひらめきの試練", 12), Category("3_4", "おまかせの試練", 3)};
  Open(categories, true);
  player.Pass(1);
  player.See("チャレンジミッション");
  player.Shot("missions_of_challenges.png");
  // Receiving one reward lowers the open category's badge from 3 to 2, and receiving the rest
  // brings it to 0. The first category is left at 12.
  for (auto [button, badge] : {std::pair{"_receiveButton", 2}, {"まとめて受け取る", 0}}) {
    player.Tap(button);
    player.Pass(1);
    EXPECT_EQ(categories[1]->BadgeCount, badge);
    Back();
  }
  // The backs so far have left the window open, so no sum may have come yet. The next one closes
  // it and reports 12 + 0 = 12.
  EXPECT_TRUE(_closings.empty());
  Back();
  EXPECT_EQ(_closings, std::vector{12});
}

TEST_F(MissionWindowTest, AQuickBackLeavesNothingForTheNextOpening) {
  Open({}, false);
  player.Pass(1);
  player.See("いま挑戦できるミッションはありません");
  player.Shot("missions_of_nothing.png");
  Back();

  // Back comes after a mere Step(1), where the first opening was given Pass(1). The challenge flag
  // of this opening must not leak into the next one, which has to show the daily missions.
  Open({}, true);
  Step(1);
  Back();
  EXPECT_TRUE(_closings.empty());
  Common::Window().Transit(TransitionCode("mission"));
  player.Pass(1);
  player.See("デイリー");
  player.SeeNot("チャレンジミッション");
}

TEST_F(MissionWindowTest, TheBarStaysAtItsShare) {
  Common::Window().Transit(TransitionCode("mission"));
  player.Pass(1);
  auto list = engine::Rec<CorvaneServer::MissionGetMissionListResponse>::New();
  // With 3 achieved, a goal of 4 gives 3 / 4 = 0.75. A goal of 0 must give an empty bar and not a
  // division by zero.
  for (int goal : {4, 0}) list.Edit().MissionList.emplace_back().Edit() = {.AchievedCount = 3, .GoalCount = goal};
  engine::Ref<MissionWindow> window = Common::MainCanvas().MissionWindow();
  window->MissionData()->MissionList.Set(list);
  player.Pass(2);
  // A multiset makes the check independent of the order in which the gauges are found.
  std::multiset<float> shares;
  for (auto& gauge : window->SceneObject()->GetBelow<SimpleGauge>()) shares.insert(gauge->Transform()->LocalScale().x);
  EXPECT_EQ(shares, (std::multiset<float>{0, 0.75f}));
}

TEST_F(MissionWindowTest, ARowNeverShowsTheIconOfAnotherMission) {
  Common::Window().Transit(TransitionCode("mission"));
  player.Pass(1);
  // Sets a one-row list and reads the row's sprite with no time passing between, so it catches
  // what stands there before a load can finish.
  auto iconAtOnce = [&](const std::string& name) {
    auto list = engine::Rec<CorvaneServer::MissionGetMissionListResponse>::New();
    list.Edit().MissionList.emplace_back().Edit().IconAssetName = "ui--mission--icon--" + name;
    Common::MainCanvas().MissionWindow()->MissionData()->MissionList.Set(list);
    auto row = engine::FindFirst<MissionItemCellView>()->SceneObject();
    return row->GetBelow<ImageLoader>().front()->Image()->Sprite();
  };
  auto none = iconAtOnce("crown");
  player.Pass(0.5f);
  EXPECT_NE(iconAtOnce("crown"), none) << "it has come";
  // The row has just shown the crown; with another icon wanted it must go back to the blank sprite
  // at once and not keep the old one while loading.
  EXPECT_EQ(iconAtOnce("chat"), none);
}

TEST_F(MissionWindowTest, StatisticsHearOfTheLastMissionOfADayAndOfTheStory) {
  _server->Control(R"({"Count": {"arena": 1, "read": 50}})");
  AnalyticsUtility::Setup(false);
  Common::Window().Transit(TransitionCode("mission"));
  player.Pass(1);
  for (auto [category, mission, event] : {std::tuple{"デイリー", "101_3_6", "デイリーミッション_日課達成"},
                                          {"メイン", "201_2_1_30", "ビギナーミッション"}}) {
    player.Tap(category);
    player.Pass(0.5f);
    Common::MainCanvas().MissionWindow()->MissionController()->Receive(mission);
    player.Pass(0.5f);
    // Just the latest analytics call is searched, so each event must be the last thing sent after
    // its Receive.
    EXPECT_NE(engine::Recorder::Calls("analytics").back().find(event), std::string::npos);
  }
}
