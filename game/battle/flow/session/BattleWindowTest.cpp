/*
 * Drives whole battles in a headless world by scripted steps and checks what becomes of the battle
 * window, its state machine, the clock and the camera. The fixture starts the world and waits out
 * the first frames; a test then opens a battle with a step such as "battle crowd" and lets frames
 * run until a named state or sight has come. Errors are announced with ExpectError before they are
 * raised, either through the API controller's notifier or by spoiling the battle's data. Where a
 * rare course is wanted, the server's answers are bent by a "server" step or an edit of the
 * response.
 */
#include "game/battle/flow/session/BattleWindow.h"

#include <gtest/gtest.h>

#include "engine/app/Time.h"
#include "engine/files/TestFolder.h"
#include "engine/render/Camera.h"
#include "engine/testing/ExpectedErrors.h"
#include "engine/testing/Player.h"
#include "engine/testing/Road.h"
#include "engine/ui/Canvas.h"
#include "game/battle/direction/camera/BattleFreeCameraController.h"
#include "game/battle/direction/puppet/BattlePuppet.h"
#include "game/battle/flow/data/BattleQuery.h"
#include "game/battle/flow/session/BattleApiController.h"
#include "game/battle/flow/session/BattleController.h"
#include "game/battle/flow/session/BattleStateController.h"
#include "game/core/define/Name.h"
#include "game/data/DataManager.h"
#include "game/framework/Common.h"
#include "game/framework/transition/TransitionManager.h"
#include "game/framework/window/MainCanvas.h"
#include "game/framework/window/WindowManager.h"
#include "game/net/InstallationSettings.h"
#include "game/net/records/Battle.h"
#include "game/net/records/Response.h"
#include "game/stage/CameraManager.h"
#include "tools/road/RoadWorld.h"

namespace {

class BattleWindowTest : public testing::Test {
protected:
  void SetUp() override {
    // The settings are laid into the folder before the world starts, since the world takes the
    // same folder as its data.
    InstallationSettings::Prepare(_folder.Path);
    _world.emplace(StartOptions{.IsHeadless = true, .Data = _folder.Path});
    Play({"situation regular", "frames 20"});
  }
  // The fixture's members are destroyed only after this, so the app shuts down while its world and
  // folder still exist.
  void TearDown() override { engine::App::Shutdown(); }

  void Play(std::initializer_list<const char*> steps) {
    for (const char* step : steps) engine::PlayStep(_player, step);
  }
  // Asked afresh on each call, as the current window changes during a test. It is empty while a
  // window of another kind is current.
  static engine::Ref<BattleWindow> Battle() { return engine::As<BattleWindow>(Common::Window().CurrentWindow()); }

private:
  engine::TestFolder _folder;
  // Optional, so that it can be built in SetUp after the folder has been prepared. Being declared
  // after the folder, it is also destroyed before it.
  std::optional<RoadWorld> _world;
  engine::Player _player{engine::ShotFolder()};
};

TEST_F(BattleWindowTest, AnErrorDuringTheSetUpLiftsTheCoverAndLeadsHome) {
  Play({"battle crowd"});
  // Stops at the first frame in which the window has its pawns, so that the error falls between
  // their creation and the window being ready. The bound of 1000 frames makes a battle that does
  // not come fail instead of hanging.
  for (int frames = 0; !Battle() || Battle()->Query()->GetAllPawns().empty(); frames++) {
    ASSERT_LT(frames, 1000);
    engine::App::Step();
  }
  ASSERT_FALSE(Battle()->IsReady());
  engine::ExpectError("no stage today");
  Battle()->BattleApiController()->ErrorNotifier.Next("no stage today");
  Play({"wait home_window"});
}

TEST_F(BattleWindowTest, AnErrorLeavesTheFieldInSightUntilItIsCovered) {
  Play({"battle crowd", "until SkillSelect"});
  engine::ExpectError("no stage today");
  Battle()->BattleApiController()->ErrorNotifier.Next("no stage today");
  // The camera is looked for before each step, so every frame with a coverage below 1 is checked,
  // and the first one that is fully covered may already be without it.
  for (int frames = 0; Common::Transition().Coverage() < 1; frames++) {
    ASSERT_LT(frames, 100);
    ASSERT_TRUE(Common::Camera().ExistCamera(Define::Name::Camera::Battle)) << frames;
    engine::App::Step();
  }
  Play({"wait home_window"});
}

TEST_F(BattleWindowTest, AnErrorUnderTheMenuLetsTimeGoOn) {
  Play({"battle crowd", "choose", "until SkillPlay", "key back", "wait _startButton"});
  // The menu has to hold time at 0 here, or the scale of 1 at the end would prove nothing.
  ASSERT_EQ(engine::Time::Scale(), 0);
  engine::ExpectError("no stage today");
  Battle()->BattleApiController()->ErrorNotifier.Next("no stage today");
  Play({"wait home_window"});
  EXPECT_EQ(engine::Time::Scale(), 1);
}

TEST_F(BattleWindowTest, ABattleThatIsOpenedAgainStaysBelowTheCover) {
  Play({"battle crowd", "until SkillSelect"});
  // The same window is opened a second time, and the canvas must have its camera as soon as the
  // opening begins.
  Common::Window().Reload();
  while (!Common::Window().IsOpening()) engine::App::Step();
  EXPECT_TRUE(Common::MainCanvas().Canvas()->Camera()) << "it has gone with the old window";
}

TEST_F(BattleWindowTest, ThePartyReachesTheSummitWhenItsCaptionHasGone) {
  Play({R"(battle summit {"Lineup": "5"})", "wait WAVE"});
  auto isShown = [](const BattlePawn& ally) { return ally->Puppet->IsShown(); };
  // While the caption is up no ally may be seen; once WaveBegin is reached all of them must be.
  EXPECT_TRUE(std::ranges::none_of(Battle()->Query()->GetAllyPawns(), isShown));
  Play({"until WaveBegin"});
  EXPECT_TRUE(std::ranges::all_of(Battle()->Query()->GetAllyPawns(), isShown));
}

TEST_F(BattleWindowTest, ALogOfSeveralWavesPlaysEachOnce) {
  Play({R"(battle long {"RivalHp": 1, "Lineup": "1/1/1"})", "until SkillSelect"});
  // The server's three answers as one.
  auto query = Battle()->Query();
  BattleRecords::TurnLogs all;
  // Each round fetches one answer and appends its turns. As long as the battle goes on, the last
  // turn of an answer is dropped; the answer that decides the battle keeps all of its turns.
  while (query->BattleStateKind() == Define::Battle::BattleStateKind::InBattle) {
    Battle()->BattleApiController()->ExecuteSkill({});
    Play({"pass 0.3"});
    all.insert(all.end(), query->BattleLog().begin(), query->BattleLog().end());
    if (query->BattleStateKind() == Define::Battle::BattleStateKind::InBattle) all.pop_back();  // the pending choice
  }
  for (auto& turn : all) turn.Edit().IsSkipTurn = true;
  // The log is replaced before the queue is made from it, or the queue would still hold the turns
  // of the last answer.
  query->BattleData().BattleLog = all;
  query->CreateTurnQueue();

  auto states = Battle()->BattleStateController();
  std::vector<int> waves;
  // Wave 1 began before this subscription, so a log that plays each wave once leaves exactly 2 and
  // 3 in the list.
  states->OnChangeStateAsObservable().Subscribe(*states, [&] {
    if (states->IsIn(BattleStateController::StateName::WaveBegin)) waves.push_back(query->GetCurrentWaveNumber());
  });
  states->Go(BattleStateController::StateName::ActionSequence);
  Play({"until Victory"});
  EXPECT_EQ(waves, (std::vector{2, 3}));
}

TEST_F(BattleWindowTest, TheMenuOpensOnReturnOnlyWhileTheFooterIsThere) {
  Play({"battle quick", "until SkillSelect", "pass 1"});
  // False stands for the return to the app. While a skill is being chosen this brings up the menu,
  // which the back key then closes.
  Battle()->OnPause(false);
  Play({"wait _startButton", "pass 0.3", "key back", "wait gone _startButton", "fight until Victory", "pass 1"});
  // After the victory the footer has gone, so neither the return nor the back key may bring up the
  // menu.
  Battle()->OnPause(false);
  Play({"key back", "pass 0.5", "see not _startButton"});
}

TEST_F(BattleWindowTest, ALostRaidThatAnotherHasClearedIsNotGivenUp) {
  // The hit on the raid is set only after the choice of a skill has come, so the raid is cleared
  // while the player is still fighting in it. The battle must then end in TeamRaidResult, with the
  // notice that another member was first.
  Play({R"(server {"Raid": {"CarriedTurns": 1}})", "open teamRaid/quest/8_1/1_1_1", "tap 持ち越しバトル",
        "tap 持ち越しで出発", "until SkillSelect", R"(server {"RaidHit": 999999})", "fight until TeamRaidResult",
        "wait ほかのメンバーが先に"});
}

TEST_F(BattleWindowTest, WhoWithdrawsFromARaidThatAnotherHasClearedReadsSo) {
  // The same course as in the test above, but the player leaves through the menu instead of
  // fighting to the end, and must read the same notice.
  Play({R"(server {"Raid": {"CarriedTurns": 1}})", "open teamRaid/quest/8_1/1_1_1", "tap 持ち越しバトル",
        "tap 持ち越しで出発", "until SkillSelect", "wait skill_button", R"(server {"RaidHit": 999999})",
        "tap MenuButton", "pass 0.4", "tap 撤退", "tap _withdrawButton", "wait ほかのメンバーが先に"});
}

TEST_F(BattleWindowTest, AFailedRetryRevivesNobody) {
  Play({R"(battle loss {"Cards": [102]})", "fight until Retry", "tap _confirmButton", "wait リトライ確認",
        R"(server {"FaultList": [{"Path": "QuestBattle/Retry", "IsEmpty": true}]})"});
  // Taken before the retry is sent, so that the check at the end looks at the very pawn that had
  // fallen.
  BattlePawn ally = Battle()->Query()->GetPawnData(1);
  // The one empty answer is reported three times on its way up, and each message has to be
  // expected by itself.
  for (const char* error : {"was answered without its", "RetryData is null.", "API Retry Error."}) {
    engine::ExpectError(error);
  }
  Play({"tap OK", "wait サーバーエラー", "pass 3"});
  EXPECT_TRUE(ally->IsDead.Value());
  EXPECT_EQ(engine::Time::Scale(), 1);
}

TEST_F(BattleWindowTest, AnOfferThatCannotBeRepeatedLetsTheDefeatGoOn) {
  Play({R"(battle loss {"Cards": [102]})", "fight until Retry", "tap RetireButton", "wait リタイアしますか"});
  ASSERT_EQ(engine::Time::Scale(), 0);
  // The spending happens while the question is still open. Cancelling would lead back to the offer
  // of a retry, which can no longer be made, so the battle must go on to Defeated with time
  // running again.
  Play({R"(server {"Spend": ["item_101:2*2990"]})", "tap キャンセル", "until Defeated", "pass 0.1"});
  EXPECT_EQ(engine::Time::Scale(), 1);
}

TEST_F(BattleWindowTest, ATurnWithoutAnActorLeadsHome) {
  Play({"battle crowd", "until SkillSelect"});
  // With an empty log, a queue made from it and a blank current turn, there is nothing left from
  // which an acting unit could be taken.
  Battle()->Query()->BattleData().BattleLog.clear();
  Battle()->Query()->CreateTurnQueue();
  Battle()->Query()->CurrentTurnLog = {};
  engine::ExpectError("行動できるユニットが存在しません.");
  Battle()->BattleStateController()->Go(BattleStateController::StateName::ActionSequence);
  Play({"wait home_window"});
}

TEST_F(BattleWindowTest, OneThatIsWonAlreadyNeedsNoLog) {
  auto win = [](engine::Rec<CorvaneServer::Response> response) {
    // Answers of other kinds pass through untouched.
    if (!response->BattleGetBattleDataResponse.Has()) return;
    auto& battle = response.Edit().BattleGetBattleDataResponse.Edit();
    battle.BattleLog.clear();
    battle.BattleStateKind = CorvaneServer::BattleStateKind::Victory;
  };
  // Subscribed before the battle is opened, so that its first data already arrives as a victory
  // without a log.
  Common::Data().Response.Subscribe(engine::App::Owner(), win);
  Play({"battle waves", "until Victory"});
}

TEST_F(BattleWindowTest, TheFreeCameraCirclesTheFieldUnderTheFingerUntilItIsGivenBack) {
  Play({"battle crowd", "until SkillSelect", "tap skill_button", "pass 3"});
  auto free = Battle()->BattleController()->FreeCameraController();
  engine::Transform& eye = *Common::Camera().GetCamera(Define::Name::Camera::Battle)->Transform();
  // A copy, because eye refers to the live transform and moves with the camera.
  const engine::Vec3 rest = eye.Position();
  free->StartControllCamera();
  ASSERT_TRUE(free->IsActive());

  // Dragging down by 510 takes the pitch to its upper end near 40 degrees, and the long way up
  // further below takes it to the lower end near 10.
  Play({"press 569 120", "move 569 630"});
  EXPECT_NEAR(eye.Euler().x, 40, 2);
  EXPECT_NEAR(Length(eye.Position()), 15, 5.5f);
  float yaw = eye.Euler().y;
  // The drag to the right is long enough to reach the greatest turn in every frame: ten frames of
  // 4 degrees make 40.
  Play({"move 1100 630", "shot moving free_camera.png"});
  EXPECT_NEAR(eye.Euler().y - yaw, 40, 0.5f) << "four degrees at most in each of the ten frames";
  Play({"move 1100 5"});
  EXPECT_NEAR(eye.Euler().x, 10, 2);
  const engine::Vec3 left = eye.Position();
  Play({"release", "wheel 3", "pass 1"});
  // Once the finger is lifted the camera must stay exactly where it was left, whatever the wheel
  // does.
  EXPECT_EQ(eye.Position(), left);

  free->EndControllCamera();
  Play({"pass 3"});
  EXPECT_LT(engine::Distance(eye.Position(), rest), 0.5f);
}

}  // namespace
