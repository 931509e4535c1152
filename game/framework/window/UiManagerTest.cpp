/*
 * Tests the overlay layer in a running app: guides and taps, front messages, the event system, the
 * connecting indicator and the waiting animation. The fixture starts the app and creates the
 * manager; the tests then change its state, let time pass and tap at screen positions as a player
 * would. A second fixture draws offscreen and saves pictures of the layers.
 */
#include "game/framework/window/UiManager.h"

#include "engine/animation/ClipPlayer.h"
#include "engine/render/Camera.h"
#include "engine/testing/Player.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/EventSystem.h"
#include "engine/ui/Image.h"
#include "game/audio/SoundManager.h"
#include "game/framework/Common.h"
#include "game/framework/loading/ConnectingUi.h"
#include "game/framework/loading/WaitingAnimation.h"
#include "game/framework/popup/InfoPopUp.h"
#include "game/framework/toast/ToastManager.h"
#include "game/story/VoiceSelectPopUp.h"
#include "game/widgets/WidgetTest.h"
#include "game/widgets/button/SimpleButton.h"

// Lets a test say whether a battle is on: ExistsScene gives the flag for whatever scene name it is
// asked about.
class BattleTestConnectingUi : public ConnectingUi {
public:
  bool InBattle = false;
  bool ExistsScene(const std::string&) const override { return InBattle; }
  FIELDS_ON(ConnectingUi)
};
REGISTER(BattleTestConnectingUi);

namespace {

using engine::Ref;

class UiManagerTest : public WidgetTest {
protected:
  void SetUp() override { Open({}); }
  // Apart from SetUp so that the picture fixture can start the app with other options.
  void Open(engine::AppOptions options) {
    Start(options);
    engine::Log::SetFilter(engine::LogLevel::Warning);
    // Asking for the manager creates it, so it is there before a test begins.
    Common::Ui();
    Pass(0.1f);
  }
};

TEST_F(UiManagerTest, AGuideMutesVoicesAndWaitsForTaps) {
  UiManager& ui = Common::Ui();
  SoundGroup& voices = Common::Sound().Voice();
  int taps = 0;
  ui.ClickObservable().Subscribe(ui, [&] { taps++; });
  // Each round taps once during the guide and once after it, and only the first tap counts, which
  // makes two taps in all. The voices must end as they began, mute or not.
  for (bool wasMute : {false, true}) {
    voices.SetIsMute(wasMute);
    ui.PlayingGuide.Set(true);
    Tap(At(200, 100));
    EXPECT_TRUE(voices.IsMute());
    ui.PlayingGuide.Set(false);
    Tap(At(200, 100));
    EXPECT_EQ(voices.IsMute(), wasMute);
    Pass(0.1f);
  }
  EXPECT_EQ(taps, 2);
  // The second round has left the voices mute. Without this line the check that a skit does not
  // mute them would fail.
  voices.SetIsMute(false);
  ui.PlayingSkit.Set(true);
  Tap(At(200, 100));
  EXPECT_FALSE(voices.IsMute());
  EXPECT_EQ(taps, 3);
  // PlayingSkit is still true here, yet the button is gone, so the count stays at 3.
  UiManager::LightClean();
  Pass(0.2f);
  Tap(At(200, 100));
  EXPECT_EQ(taps, 3);
}

TEST_F(UiManagerTest, TheFrontPopupLiesOverAll) {
  UiManager& ui = Common::Ui();
  int confirmed = 0;
  // The indicator is on first, so the tap below also proves that the popup can be reached in spite
  // of it.
  ui.Connecting().SetVisible(true);
  InfoPopUp& popUp = ui.FrontPopupWithBackground("ネットワークに接続できません。", {ui, [&] { confirmed++; }});
  popUp.Show();
  EXPECT_EQ(ui.UiCamera()->Clear(), engine::CameraClear::Color);
  Pass(0.5f);
  // The tap goes to where the camera draws the button, so the test does not depend on the layout's
  // numbers.
  engine::Vec3 place = popUp.ConfirmButton()->Transform()->Position();
  engine::Vec3 pixels = ui.UiCamera()->WorldToScreen(place);
  Tap({pixels.x, pixels.y});
  Pass(0.2f);
  EXPECT_EQ(confirmed, 1);
  EXPECT_FALSE(popUp.SceneObject()->IsActive());
}

TEST_F(UiManagerTest, AMessageOverOneThatLeavesTheSceneLeavesItToo) {
  UiManager& ui = Common::Ui();
  std::string calls;
  // The text pointer is captured by value because the callback outlives this call; the collected
  // calls are shared by reference.
  auto say = [&](const char* what) { return engine::Callback(ui, [&, what] { calls += what; }); };
  ui.FrontPopupWithBackground("タイトルに戻ります。", say("leave ")).Show();
  Pass(0.2f);
  // The first round finds the way out pending and adds "reload leave ". That uses it up, so the
  // second adds only "later ".
  for (const char* call : {"reload ", "later "}) {
    InfoPopUp& popUp = ui.FrontPopup("期間が終わりました。", say(call));
    popUp.Show();
    Pass(0.2f);
    // Cancelling runs the callback as well, so this message cannot be dismissed without leaving.
    popUp.Cancel();
    Pass(0.2f);
  }
  EXPECT_EQ(calls, "reload leave later ");
}

TEST_F(UiManagerTest, ThereIsAlwaysOneEventSystem) {
  auto first = UiManager::EventSystem();
  EXPECT_EQ(first, UiManager::EventSystem());
  // Destruction takes effect with the next step, so the test takes one before it asks for a new
  // event system.
  engine::Destroy(first->SceneObject());
  Steps(1);
  EXPECT_TRUE(UiManager::EventSystem());
}

// One action on the main indicator and what must hold after it, for the main one and for the one
// in the battle. Expectations left out are false.
struct ConnectingStep {
  const char* What;
  std::function<void(BattleTestConnectingUi&)> Do;
  bool Blocks, IsShown, BlocksBattle, IsShownInBattle;
};

// The steps run on the same two objects and build on one another, so they cannot be reordered or
// run singly.
TEST_F(UiManagerTest, TheIndicatorFollowsItsRequests) {
  // Two indicators, each with its own blocker and picture. The main one refers to the other, and
  // the steps speak to the main one only.
  Show(R"(
    <BattleTestConnectingUi name="main" Raycaster="#main_blocker" PreloadImage="#main_image" ConnectingUiOptional="#battle">
      <Canvas here="1"/> <Raycaster here="1" key="main_blocker" enabled="0"/> <Object key="main_image" active="0"/>
    </BattleTestConnectingUi>
    <BattleTestConnectingUi name="battle" key="battle" Raycaster="#battle_blocker" PreloadImage="#battle_image">
      <Canvas here="1"/> <Raycaster here="1" key="battle_blocker" enabled="0"/> <Object key="battle_image" active="0"/>
    </BattleTestConnectingUi>)");
  auto main = Get<BattleTestConnectingUi>("main"), battle = Get<BattleTestConnectingUi>("battle");
  auto hide = [](auto& ui) { ui.SetVisible(false); };
  auto show = [](auto& ui) { ui.SetVisible(true); };
  // SetForceHide and SetForceInteraction hold for one request: the plain request after each is
  // seen and blocks again. SetVisibleForce lasts until it is released, even when a request ends in
  // between.
  for (const ConnectingStep& step : {
           ConnectingStep{"a request", show, true, true},
           {"its end", hide},
           {"a silent one", [](auto& ui) { ui.SetForceHide(true).SetVisible(true); }, true, false},
           {"the next is seen again", show, true, true},
           {"one that lets touches through", [](auto& ui) { ui.SetForceInteraction(true).SetVisible(true); }, false,
            true},
           {"the next blocks again", show, true, true},
           {"held", [](auto& ui) { ui.SetVisibleForce(true); }, true, true},
           {"a request ends meanwhile", hide, true, true},
           {"released", [](auto& ui) { ui.SetVisibleForce(false); }},
           {"a request goes into the battle", show, true, true},
           {"and ends there",
            [](auto& ui) {
              // The request began outside the battle and ends inside it, and the main indicator
              // must still go out. The flag stays on, so the remaining steps show up on the
              // battle's indicator.
              ui.InBattle = true;
              ui.SetVisible(false);
            }},
           {"a request of the battle", show, false, false, true, true},
           {"a silent one there", [](auto& ui) { ui.SetForceHide(true).SetVisible(true); }},
           {"its end", hide},
       }) {
    step.Do(*main);
    EXPECT_EQ(main->Raycaster->Enabled(), step.Blocks) << step.What;
    EXPECT_EQ(main->PreloadImage->IsActiveSelf(), step.IsShown) << step.What;
    EXPECT_EQ(battle->Raycaster->Enabled(), step.BlocksBattle) << step.What;
    EXPECT_EQ(battle->PreloadImage->IsActiveSelf(), step.IsShownInBattle) << step.What;
  }
}

TEST_F(UiManagerTest, AWaitingAnimationPlaysWhatItHas) {
  Show(R"(<Use template="Prefab/waiting_animation" name="full"/><WaitingAnimation name="empty"/>)");
  // The empty one has no clip players, so its loops check nothing; it shows that the calls work
  // without them and that hiding still switches the object off.
  for (std::string name : {"full", "empty"}) {
    auto waiting = Get<WaitingAnimation>(name);
    auto players = waiting->SceneObject()->GetBelow<engine::ClipPlayer>(true);
    waiting->Initialization();
    waiting->SetText("まっています").Show();
    for (auto& player : players) EXPECT_TRUE(player->IsPlaying());
    waiting->Hide();
    for (auto& player : players) EXPECT_FALSE(player->IsPlaying());
    EXPECT_FALSE(waiting->SceneObject()->IsActive());
  }
}

class UiPictureTest : public UiManagerTest {
protected:
  void SetUp() override {
    Open({.Graphics = engine::GraphicsMode::Offscreen});
    engine::detail::ParseLayout("scene", R"(
      <Object plain="1">
        <Camera key="camera" Clear="Color" Orthographic="true" OrthographicSize="3.2"/>
        <Canvas Camera="#camera"><CanvasScaler here="1"/><Image rect="0 0 1480 860" Sprite="background/night"/></Canvas>
      </Object>)");
    engine::Clone(engine::Resources::Load<engine::SceneObject>("scene"));
  }
  // The pictures go to the test's temporary directory. Nothing compares them, so they are there to
  // be looked at.
  static void Shoot(const std::string& name) { engine::Player(testing::TempDir()).Shot("ui_" + name + ".png"); }
};

TEST_F(UiPictureTest, Layers) {
  UiManager& ui = Common::Ui();
  ui.Connecting().SetVisible(true);
  ui.Toast().Mission("ミッション達成", "クエストを3回クリアしよう");
  ui.Toast().Info("設定を保存しました。");
  Pass(1);
  Shoot("toast_short");
  Pass(4);
  ui.Toast().Mission("期間限定ミッション「月あかりの森のおくりもの」達成",
                     "イベントクエスト「月あかりの森」の上級を、水属性のカードだけの編成でクリアしよう");
  ui.Toast().Info(
      "所持できるカードの数がいっぱいです。カードを整理するか、カードの保管庫をひろげてから、もう一度ガチャを"
      "引いてください。");
  Pass(1);
  Shoot("toast_long");
  ui.VoiceSelectPopUp({}, {}, "1,234.56MB", "456.78MB").SetHeader("ダウンロード確認").SetBgAlpha(0.6f).Show();
  Pass(0.3f);
  Shoot("voice_select");
  // PopUp hands back the popup it fills, so another call with empty texts is the way to reach it
  // and hide it before the last picture.
  ui.VoiceSelectPopUp({}, {}, "", "").ForceHide();
  ui.FrontPopup("ネットワークに接続できません。\n再接続しますか？").Show();
  Pass(0.3f);
  Shoot("front");
}

}  // namespace
