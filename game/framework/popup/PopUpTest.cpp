/*
 * Checks a single popup without its manager: how it grows in and goes, when its callbacks come and
 * what a cancel does. MakePopUp() builds one from markup and has its events write log lines, and
 * each test steps a fixed number of frames and compares the lines taken since. As TakenLines()
 * also empties the log, a test calls it to drop the lines of the opening before it looks at the
 * closing.
 */
#include "game/framework/popup/PopUp.h"

#include "engine/app/Time.h"
#include "engine/render/Screen.h"
#include "engine/ui/Canvas.h"
#include "game/audio/SoundManager.h"
#include "game/framework/Common.h"
#include "game/framework/FrameworkTest.h"
#include "game/widgets/button/SimpleButton.h"

namespace {

class TestPopUp : public PopUp {
  FIELDS_ON(PopUp)
};
REGISTER(TestPopUp);

class PopUpTest : public FrameworkTest {
protected:
  // The attributes go straight into the tag, so a test can set a field such as _cancelKind before
  // Initialization() runs.
  engine::Ref<PopUp> MakePopUp(const std::string& attributes = "") {
    engine::Ref<PopUp> popUp = Make<PopUp>("<TestPopUp " + attributes + R"(><Canvas here="1"/>
      <Use template="Prefab/widgets/button_close" id="_defaultCloseButton"/></TestPopUp>)");
    popUp->Initialization();
    popUp->FinishedShowAnimationObservable().Subscribe(*popUp, [] { engine::Log::Info("shown"); });
    popUp->OnCancelAsObservable().Subscribe(*popUp, [] { engine::Log::Info("cancelled"); });
    // Asked for before the log is cleared, so that whatever it logs on the way is dropped with the
    // rest of the setup.
    Common::Sound();
    engine::Log::ClearLines();
    return popUp;
  }
  static engine::Callback Say(const std::string& what) {
    // Owned by the app and not by the popup, since Close() destroys the popup.
    return {engine::App::Owner(), [what] { engine::Log::Info(what); }};
  }
  static Lines TakenLines() {
    Lines lines = engine::Log::Lines();
    engine::Log::ClearLines();
    return lines;
  }
  // Of the animation and the frame after it.
  static constexpr int Animation = 8;
};

TEST_F(PopUpTest, GrowsInThenCallsBackAFrameLater) {
  auto popUp = MakePopUp();
  auto& group = *popUp->SceneObject()->Get<engine::CanvasGroup>();
  EXPECT_FALSE(popUp->SceneObject()->IsActiveSelf());
  EXPECT_EQ(group.Alpha(), 0);
  popUp->Show(Say("called back"));
  Steps(3);
  EXPECT_GT(popUp->Transform()->LocalScale().x, 0.5f);
  EXPECT_LT(group.Alpha(), 1);
  // 3 + 4 = 7 frames: fully visible, but nothing has been called back yet. The eighth frame brings
  // the callback, the sound and the event, in this order.
  Steps(Animation - 4);
  EXPECT_EQ(group.Alpha(), 1);
  EXPECT_EQ(TakenLines(), Lines());
  Steps(1);
  EXPECT_EQ(TakenLines(), (Lines{"info called back", "info sound effect pop_up_open", "info shown"}));
  popUp->Close(Say("closed"));
  Steps(Animation);
  EXPECT_EQ(TakenLines(), (Lines{"info closed", "info sound effect pop_up_close"}));
  // Close() destroys the object, which empties the reference, while Hide() only makes it inactive.
  EXPECT_FALSE(popUp);
}

TEST_F(PopUpTest, GrowsWithATallWindowUpToItsSides) {
  auto screen = engine::SceneObject::NewRect("screen");
  screen->Add<engine::Canvas>();
  auto open = [&](engine::Vec2 size) {
    engine::Ref<PopUp> popUp = MakePopUp();
    popUp->Transform()->SetParent(screen->Transform(), false);
    popUp->RectTransform()->SetSize(size);
    popUp->Show();
    return popUp;
  };
  engine::Ref<PopUp> small = open({500, 300}), wide = open({940, 592});
  // Opening scales the popup too, so it has to be over before the scale says anything about the
  // window.
  Steps(Animation);
  struct {
    int Width, Height;
    // The scale expected of each popup. In the tall window the small one grows to 500 * 1.5625 =
    // 781.25, the wide one only to 940 * 1.125 = 1057.5. The windows wider than high leave both at
    // 1. These fractions are exact in binary, so EXPECT_EQ can compare them.
    float Small, Wide;
  } cases[] = {{1138, 640, 1, 1}, {700, 1000, 1.5625f, 1.125f}, {1600, 700, 1, 1}, {1920, 1080, 1, 1}};
  for (auto& c : cases) {
    engine::Screen::SetResolution(c.Width, c.Height);
    Steps(2);
    EXPECT_EQ(small->Transform()->LocalScale().x, c.Small) << c.Width;
    EXPECT_EQ(wide->Transform()->LocalScale().x, c.Wide) << c.Width;
    EXPECT_EQ(small->SceneObject()->Get<engine::CanvasGroup>()->Magnification(), c.Small) << c.Width;
  }
}

TEST_F(PopUpTest, ANewAnimationDropsTheOldOneAndItsCallback) {
  auto popUp = MakePopUp();
  popUp->Show(Say("shown too late"));
  Steps(Animation - 1);  // over, but for the frame after it
  // Comes in the one frame between the end of the animation and its callback, so "shown too late"
  // and the opening sound must both be dropped. The second Hide() then takes the place of the
  // first in the same way.
  popUp->Hide(Say("first"));
  popUp->Hide(Say("second"));
  // Starting to hide must not make the popup jump: it begins from full visibility.
  EXPECT_EQ(popUp->SceneObject()->Get<engine::CanvasGroup>()->Alpha(), 1);
  Steps(Animation);
  EXPECT_EQ(TakenLines(), (Lines{"info second", "info sound effect pop_up_close"}));
  EXPECT_FALSE(popUp->SceneObject()->IsActiveSelf());
}

TEST_F(PopUpTest, AForcedEndLeavesNothingRunning) {
  auto popUp = MakePopUp();
  popUp->Show();
  Steps(2);
  popUp->ForceHide();
  Steps(Animation);
  // Neither "shown" nor the opening sound may follow, though the opening was cut off after two
  // frames.
  EXPECT_EQ(TakenLines(), Lines{"info sound effect pop_up_close"});
}

TEST_F(PopUpTest, TheBackKeyTakesNoAnswerBack) {
  auto popUp = MakePopUp();
  popUp->Show();
  Steps(Animation);
  TakenLines();
  popUp->Hide(Say("answered"));
  Steps(Animation / 2);
  // Halfway out, neither call may replace the running Hide(), or the answer already given would be
  // lost. No "cancelled" is logged either, and the animation does not start over, as it ends after
  // 4 + 4 frames.
  popUp->Cancel();
  popUp->Hide();
  Steps(Animation / 2);
  EXPECT_EQ(TakenLines(), (Lines{"info answered", "info sound effect pop_up_close"}));
}

TEST_F(PopUpTest, CancelsAsItsKindSays) {
  // For each kind, whether the object still exists after the cancel and whether it is still
  // active.
  for (auto [kind, isThere, isActive] :
       {std::tuple("Hide", true, false), {"Close", false, false}, {"None", true, true}}) {
    auto popUp = MakePopUp(std::string("_cancelKind=\"") + kind + "\"");
    popUp->Show();
    Steps(Animation);
    TakenLines();
    popUp->CloseButton()->OnPointerClick(nullptr);
    popUp->CloseButton()->OnPointerClick(nullptr);  // within the same tenth of a second
    Steps(Animation);
    Lines lines = TakenLines();
    EXPECT_EQ(std::count(lines.begin(), lines.end(), "info cancelled"), 1) << kind;
    EXPECT_EQ(popUp != nullptr, isThere) << kind;
    // The reference is empty after "Close", so it is tested before it is followed.
    EXPECT_EQ(popUp && popUp->SceneObject()->IsActiveSelf(), isActive) << kind;
  }
}

TEST_F(PopUpTest, AnimatesInStoppedTimeWhenAsked) {
  auto resting = MakePopUp(), moving = MakePopUp(R"(IsUnscaledTime="true")");
  engine::Time::SetScale(0);
  Steps(1);
  resting->Show();
  moving->Show();
  Steps(Animation);
  // With the time scale at 0 the popup on scaled time stays at its first frame, while the other
  // one opens in full.
  EXPECT_EQ(resting->SceneObject()->Get<engine::CanvasGroup>()->Alpha(), 0);
  EXPECT_EQ(moving->SceneObject()->Get<engine::CanvasGroup>()->Alpha(), 1);
}

}  // namespace
