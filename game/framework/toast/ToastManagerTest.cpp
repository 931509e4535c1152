/*
 * Checks the order of toasts, holding them back, pausing them with a timeout, and the toasts a
 * window makes. The notices carry callbacks that append a word to one string. SaidWithin empties
 * that string, lets time pass and returns what was added, so each expectation covers its own span
 * only.
 */
#include "game/framework/toast/ToastManager.h"

#include "game/framework/Common.h"
#include "game/framework/toast/Toast.h"
#include "game/framework/toast/ToastScreen.h"
#include "game/framework/toast/ToastWindow.h"
#include "game/widgets/WidgetTest.h"

namespace {

using engine::Ref;

class ToastManagerTest : public WidgetTest {
protected:
  void SetUp() override {
    WidgetTest::SetUp();
    engine::Log::SetFilter(engine::LogLevel::Warning);
    Steps(2);
  }
  static ToastManager& Toasts() { return Common::Toast(); }
  engine::Callback Say(const std::string& what) {
    return {engine::App::Owner(), [this, what] { said += what + " "; }};
  }
  std::string SaidWithin(float seconds) {
    said = "";
    Pass(seconds);
    return said;
  }
  std::string said;
};

TEST_F(ToastManagerTest, EachQueuePlaysOneAfterTheOther) {
  Toasts().Mission("達成", "一つ目", Say("mission"));
  Toasts().Episode("新しい物語", "二つ目", Say("episode"));
  Toasts().Info("三つ目", Say("info"));
  Toasts().Warning("四つ目", Say("warning"));
  // The queues run side by side: no clip has ended by 2 seconds, both first ones have by 3.5 and
  // both second ones by 7.5.
  EXPECT_EQ(SaidWithin(2), "");
  EXPECT_EQ(SaidWithin(1.5f), "info mission ");
  EXPECT_EQ(SaidWithin(4), "warning episode ");
}

TEST_F(ToastManagerTest, HeldBackToastsWaitAndARunningOneEnds) {
  Toasts().Info("一つ目", Say("first"));
  Toasts().Info("二つ目", Say("second"));
  Pass(0.1f);
  Toasts().Playable = false;
  // Eight seconds would do for both, but only the toast that had started before the switch
  // reports.
  EXPECT_EQ(SaidWithin(8), "first ");
  Toasts().Playable = true;
  EXPECT_EQ(SaidWithin(4), "second ");
}

TEST_F(ToastManagerTest, AToastStandsStillWhileATransitionCoversIt) {
  Toasts().Mission("達成", "一つ目", Say("mission"));
  Pass(1);
  Toasts().Pause();
  EXPECT_EQ(SaidWithin(8), "");
  Toasts().SetTimeOut();  // what waits may start although the first has not ended
  Toasts().Mission("達成", "二つ目", Say("next"));
  // Just past the three seconds of the timeout: the second notice takes over the paused toast, and
  // the first callback is lost with it.
  Pass(3.1f);
  Toasts().ResetSpeed();
  EXPECT_EQ(SaidWithin(4), "next ");
}

TEST_F(ToastManagerTest, TheWindowMakesItsOwnToasts) {
  Ref<ToastWindow> window = engine::Clone(engine::Resources::Load<ToastWindow>("Prefab/toast_window"));
  window->Initialization();
  window->Show();
  Ref<ToastScreen> screen = window->ToastScreen();
  // The fields hold made toasts by now, no longer templates, and they stay inactive until played.
  for (auto& toast : {screen->MissionToast, screen->EpisodeToast, screen->InfoToast, screen->WarningToast}) {
    EXPECT_EQ(toast->Parent, screen);
    EXPECT_FALSE(toast->SceneObject()->IsActive());
  }
}

}  // namespace
