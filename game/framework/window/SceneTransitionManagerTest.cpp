/*
 * Runs changes of scenes and windows step by step and checks what is loaded, shown and traced on
 * the way. Each test starts a change through the scene or the window manager, steps until a
 * condition holds, and then looks at the scenes, the current window or the trace. SetUp registers
 * two more layouts: Second, which has a canvas, and Bare, which has none and so cannot be entered.
 */
#include "game/framework/window/SceneTransitionManager.h"

#include "engine/object/Scene.h"
#include "engine/render/Camera.h"
#include "game/framework/transition/TransitionManager.h"
#include "game/framework/window/MainCanvas.h"
#include "game/framework/window/NavigationTest.h"
#include "game/framework/window/WindowManager.h"

namespace {

using Define::Window::WindowKind;

class SceneTransitionManagerTest : public NavigationTest {
protected:
  void SetUp() override {
    NavigationTest::SetUp();
    engine::detail::ParseLayout("Second", R"(<Scene><Object name="decoration" plain="1"/>
      <Use template="Prefab/Canvas/Main/main_canvas" name="second_canvas"/></Scene>)",
                                true);
    engine::detail::ParseLayout("Bare", R"(<Scene><Object name="decoration" plain="1"/></Scene>)", true);
  }
  static SceneTransitionManager& Scenes() { return Common::SceneTransition(); }
  static bool IsAtRest() { return !Scenes().IsChanging() && !Common::Transition().CurrentTransition(); }
  static bool HasScene(const char* name) { return engine::IsSceneLoaded(name); }
};

TEST_F(SceneTransitionManagerTest, ChangesThroughTheLoadingScene) {
  EnterHome();
  EXPECT_EQ(Scenes().CurrentCanvasName.Value(), "main_canvas");
  Scenes().LoadScene("Second", TransitionCode("runeCraft"));
  StepUntil(IsLoading);
  EXPECT_TRUE(HasScene("Home") && HasScene("Load"));
  // Nothing has closed yet: the old window is still there when the loading display comes.
  EXPECT_EQ(Taken(), Lines());
  StepUntil([] { return HasScene("Second"); });
  EXPECT_FALSE(HasScene("Home"));
  EXPECT_TRUE(IsLoading());
  StepUntil(IsAtRest);
  // The new window is shown twice, once before it gets its code and once after.
  EXPECT_EQ(Taken(), (Lines{"sabbath_window: close", "rune_craft_window: init", "rune_craft_window: show",
                            "rune_craft_window: runeCraft", "rune_craft_window: show"}));
  EXPECT_FALSE(HasScene("Load"));
  EXPECT_FALSE(IsLoading());
  EXPECT_EQ(Scenes().CurrentSceneName(), "Second");
  EXPECT_EQ(Scenes().CurrentCanvasName.Value(), "second_canvas");
  EXPECT_EQ(Common::MainCanvas().SceneObject()->Name(), "second_canvas");
}

TEST_F(SceneTransitionManagerTest, ADirectChangeCoversOnceTheNewSceneIsReady) {
  EnterHome();
  engine::Ref<engine::Camera> oldCamera = engine::Camera::Main();
  Scenes().LoadSceneDirect("Second", TransitionCode("runeCraft"));
  // Unlike a change through the loading scene, this one first loads Second beside Home, so both
  // are there when the transition begins.
  StepUntil([] { return Common::Transition().CurrentTransition() != nullptr; });
  EXPECT_TRUE(HasScene("Home") && HasScene("Second"));
  EXPECT_EQ(engine::Camera::Main(), oldCamera);  // the new canvas has cameras of its own
  EXPECT_EQ(Scenes().CurrentSceneName(), "Home");
  StepUntil(IsAtRest);
  EXPECT_FALSE(HasScene("Home"));
  EXPECT_TRUE(engine::Camera::Main());
  EXPECT_EQ(Common::Window().CurrentWindowKind(), WindowKind::RuneCraft);
}

TEST_F(SceneTransitionManagerTest, TheLatestChangeWinsAndCleansUp) {
  EnterHome();
  // Home is still loaded at first, so that round interrupts the change early; the others do so in
  // the loading scene and after the target has loaded. Each round ends in Home with the sabbath
  // window, where the next one starts.
  for (const char* stopAt : {"Home", "Load", "Second"}) {
    Common::Window().Transit(TransitionCode("runeExchange"));
    StepUntil(IsLoading);
    Scenes().LoadScene("Second", TransitionCode("runeExchange"));
    StepUntil([&] { return HasScene(stopAt); });
    Scenes().LoadScene("Home", TransitionCode("sabbath"));
    StepUntil(IsAtRest);
    EXPECT_TRUE(HasScene("Home")) << stopAt;
    EXPECT_FALSE(HasScene("Second") || HasScene("Load") || IsLoading()) << stopAt;
    EXPECT_EQ(Common::Window().CurrentWindowKind(), WindowKind::Sabbath) << stopAt;
  }
}

TEST_F(SceneTransitionManagerTest, AWindowThatFailsOnEntryCanBeReplaced) {
  Scenes().LoadScene("Home", TransitionCode("runeExchange"));
  StepUntil([] { return HasScene("Home"); });
  // At 60 steps a second this is five seconds, and the change still has not ended.
  Steps(300);
  EXPECT_TRUE(IsLoading() && Scenes().IsChanging());
  Common::Window().Transit(TransitionCode("sabbath"));  // as an error's popup does
  StepUntil(IsAtRest);
  EXPECT_FALSE(IsLoading());
  EXPECT_EQ(Common::Window().CurrentWindowKind(), WindowKind::Sabbath);
  EXPECT_FALSE(IsShown("Prefab/rune_exchange_window"));
}

TEST_F(SceneTransitionManagerTest, AWindowAskedForTooEarlyWaitsForItsCanvas) {
  Scenes().LoadScene("Home", TransitionCode("runeExchange"));
  // After five steps the canvas is not there yet; the later request is kept and wins over the code
  // of the scene change.
  Steps(5);
  Common::Window().Transit(TransitionCode("sabbath"));
  StepUntil(IsAtRest);
  EXPECT_EQ(Common::Window().CurrentWindowKind(), WindowKind::Sabbath);
}

TEST_F(SceneTransitionManagerTest, RefusesWhatItCannotReach) {
  EnterHome();
  Scenes().Transit(TransitionCode("mission"));
  EXPECT_FALSE(Scenes().IsChanging());
  Scenes().LoadSceneDirect("Bare");
  StepUntil(IsAtRest);
  // Without a canvas in Bare the change ends before Home is unloaded, so both scenes stay.
  EXPECT_TRUE(HasScene("Home") && HasScene("Bare"));
  _expectedErrors = {"error [Mission] can't transit to additive window.", "error [NotFoud] CanvasBase is not found"};
}

}  // namespace
