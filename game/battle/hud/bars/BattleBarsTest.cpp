/*
 * Plays whole battles and checks the speed, auto and repeat buttons, the tutorial's lock, the
 * connection sign and the auto skill popup. The tests tap buttons by text, name or position, then
 * compare the game's state or what is on the screen. The short Pass calls in between give slides,
 * delays and popups their time.
 */
#include "engine/text/RichText.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/PixelArea.h"
#include "game/battle/direction/BattleTimelinePlayer.h"
#include "game/battle/direction/start/BattleStartTimelineController.h"
#include "game/battle/flow/BattleUtility.h"
#include "game/battle/hud/BattleHudTest.h"
#include "game/battle/hud/bars/BattleFooterScreen.h"
#include "game/battle/hud/bars/BattleOverScreen.h"
#include "game/battle/hud/menu/AutoSkillSettingPopup.h"
#include "game/battle/hud/menu/BattleMenuPopup.h"
#include "game/battle/hud/menu/BattlePopupScreen.h"
#include "game/data/DataManager.h"
#include "game/data/SettingManager.h"
#include "game/framework/Common.h"
#include "game/framework/loading/ConnectingUi.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/framework/window/UiManager.h"

namespace {

using BattleBarsTest = BattleHudTest;

TEST_F(BattleBarsTest, TheSpeedGoesRoundAndAutoIsRememberedForQuestsOnly) {
  Enter("crowd");
  // The first tap leaves the normal speed, so three taps go to 2, to 3 and back to 1.
  for (float speed : {2, 3, 1}) {
    player.Tap("speed_button");
    player.Pass(0.15f);
    EXPECT_EQ(BattleUtility::GameSpeed(), speed);
  }
  player.Tap("オート");
  EXPECT_TRUE(Common::Setting().SettingData.BattleAutoMode);

  Enter("arena_draw");
  player.SeeEnabled("周回", false);
  // Auto starts off here although the setting stored by the first battle is on.
  for (bool isAuto : {true, false}) {
    player.Tap("オート");
    player.Pass(0.3f);
    EXPECT_EQ(window->BattleStateController()->AutoMode.Value(), isAuto);
  }
  // The last tap turned auto off in the arena, yet the stored setting keeps the value from the
  // quest.
  EXPECT_TRUE(Common::Setting().SettingData.BattleAutoMode);
  player.Tap("メニュー");
  player.Wait("このバトルでは周回できません");
  player.SeeEnabled("周回を始める", false);
}

TEST_F(BattleBarsTest, TheTutorialLeavesOnlyTheMenuWithItsSettings) {
  Enter("crowd");
  window->BattleFooterScreen()->SetTutorialFooterButtons();
  window->BattlePopupScreen()->BattleMenuPopup->SetDisableTutorialButtons();
  // Asks for auto and speed 3 after the tutorial has begun: both calls must return without effect,
  // which leaves the speed at 1.
  window->BattleFooterScreen()->SetAutoAndSpeed(true, 3).SetAvailableButtons(true);
  EXPECT_EQ(BattleUtility::GameSpeed(), 1);
  for (const char* button : {"周回", "オート", "speed_button"}) player.SeeEnabled(button, false);
  player.Tap("メニュー");
  player.Wait("カメラワーク");
  for (const char* tab : {"周回 in menu_popup", "ホーム", "撤退"}) player.SeeEnabled(tab, false);
}

TEST_F(BattleBarsTest, ABoxGachaBossExplainsTheRepetitionOnce) {
  Enter(R"(2_1_2 {"Kind": 9})", "stage");
  player.Tap("周回");
  player.Wait("オート周回が途切れません");
  // The explanation holds the battle until OK is tapped.
  EXPECT_EQ(engine::Time::Scale(), 0);
  player.Tap("OK");
  player.Wait("オート周回中");
  EXPECT_EQ(BattleUtility::GameSpeed(), 3);
  // A tap during the repetition ends it, and the speed falls from 3 back to 1.
  player.Tap({569, 300});
  player.Pass(0.3f);
  EXPECT_EQ(BattleUtility::GameSpeed(), 1);
  // The explanation was marked as seen the first time, so this tap sets the flag directly, with no
  // popup in between.
  player.Tap("周回");
  EXPECT_TRUE(Common::Data().IsAutoQuest());
}

TEST_F(BattleBarsTest, ARequestBlocksAtOnceButOnlyASlowOneShowsItsSign) {
  Enter("crowd");
  ConnectingUi& indicator = Common::Ui().Connecting();
  // The sign waits 0.5 seconds: an answer after 0.3 comes before it, one after 0.6 finds it shown.
  for (auto [seconds, isShown] : {std::pair{0.3f, false}, {0.6f, true}}) {
    indicator.SetVisible(true);
    EXPECT_TRUE(indicator.ConnectingUiOptional->Raycaster->Enabled());
    player.Pass(seconds);
    indicator.SetVisible(false);
    EXPECT_FALSE(indicator.ConnectingUiOptional->Raycaster->Enabled());
    // Hiding waits for the same delay. A shown sign still stands 0.4 seconds after the answer and
    // is gone at 0.6.
    player.Pass(0.4f);
    isShown ? player.See("通信中") : player.SeeNot("通信中");
    player.Pass(0.2f);
    player.SeeNot("通信中");
  }
}

// That of a slow connection may outlast the black between two waves, and come with the battle's end.
TEST_F(BattleBarsTest, NoSignCoversTheWordsOfADirection) {
  Enter("crowd");
  auto expectFree = [](engine::SceneObject& sign, engine::SceneObject& directions) {
    auto area = engine::detail::AreaOf(sign);
    for (const auto& word : directions.GetBelow<engine::RichText>(true))
      EXPECT_FALSE(engine::detail::AreaOf(*word->SceneObject())->Meets(*area)) << word->Text();
  };
  // The sign takes its place only when it appears, so it must be waited for before its area is
  // measured.
  Common::Ui().Connecting().SetVisible(true);
  player.Wait("通信中");
  expectFree(*Common::Ui().Connecting().ConnectingUiOptional->PreloadImage,
             *engine::FindFirst<BattleTimelinePlayer>()->SceneObject());
  for (const auto& caption : window->BattleOverScreen()->SceneObject()->GetBelow<engine::RichText>(true))
    expectFree(*caption->SceneObject(), *engine::FindFirst<BattleStartTimelineController>()->SceneObject());
}

TEST_F(BattleBarsTest, EachButtonOfTheAutoSkillPopupClosesIt) {
  Enter("quick");
  // One popup serves all three rounds, so each way of closing it must also let it open again.
  auto popUp = window->AddCorvaneBehaviour<AutoSkillSettingPopup>("Prefab/battle/hud/auto_skill_setting_popup",
                                                                  window->Transform());
  for (const char* button : {"OK", "キャンセル", "_closeButton"}) {
    Common::PopUp().Custom(popUp).Show();
    player.Pass(0.3f);
    player.Tap(button);
    player.Pass(0.3f);
    EXPECT_FALSE(Common::PopUp().IsOpen()) << button;
  }
}

}  // namespace
