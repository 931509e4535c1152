/*
 * Checks the life cycle that windows share with their data, controllers, screens and smaller
 * parts. Traced classes write a line such as "window.show" whenever one of their hooks runs, and
 * the tests compare these lines with the expected order. Taking the lines also clears them, so
 * each comparison sees only what has happened since the last one.
 */
#include "game/framework/window/WindowBase.h"

#include "game/framework/FrameworkTest.h"

namespace {

// Adds tracing to whichever base it is given, so the four kinds of object and the plain part
// report in the same form.
template <class TBase>
class Traced : public TBase {
public:
  void OnInitialization() override { Say("init"); }
  void OnShow() override { Say("show"); }
  void OnHide() override { Say("hide"); }
  void OnClose() override { Say("close"); }
  // The base depends on the template parameter, so its members are found only through this->.
  void Say(const std::string& what) { frameworkTrace.push_back(this->SceneObject()->Name() + "." + what); }
  FIELDS_ON(TBase)
};
class TracedPart : public Traced<ComponentUiBase> {
  FIELDS_ON(Traced<ComponentUiBase>)
};
class TracedData : public Traced<DataBase> {
  FIELDS_ON(Traced<DataBase>)
};
class TracedController : public Traced<ControllerBase> {
  FIELDS_ON(Traced<ControllerBase>)
};
class TracedScreen : public Traced<ScreenBase> {
public:
  void OnInitialization() override {
    Traced::OnInitialization();
    // Data must exist before screens do. If that order broke, this extra line would spoil the
    // expected lists.
    if (!RootWindow->GetData<TracedData>()) Say("has no data");
  }
  FIELDS_ON(Traced<ScreenBase>)
};
class TracedWindow : public Traced<WindowBase> {
  FIELDS_ON(Traced<WindowBase>)
};
REGISTER(TracedPart);
REGISTER(TracedData);
REGISTER(TracedController);
REGISTER(TracedScreen);
REGISTER(TracedWindow);

class WindowBaseTest : public FrameworkTest {
protected:
  // The templates stand in the reverse of the order in which they are made, so the order cannot
  // come from the markup. Two screens share a class; the one named like the class does not
  // initialise with the window but waits until it is asked for.
  static engine::Ref<TracedWindow> MakeWindow(bool isLazy) {
    return Make<TracedWindow>(std::string(R"(<TracedWindow name="window" IsLazy=")") + (isLazy ? "true" : "false") +
                              R"(">
      <Template id="_screenHolder[]"><TracedScreen name="screen"/></Template>
      <Template id="_screenHolder[]"><TracedScreen name="TracedScreen" IsInitializationBubbling="false"/></Template>
      <Template id="_controllerHolder[]"><TracedController name="controller"/></Template>
      <Template id="_dataHolder[]"><TracedData name="data"/></Template>
    </TracedWindow>)");
  }
};

TEST_F(WindowBaseTest, LivesThroughItsWholeCycleInOrder) {
  engine::Ref<TracedWindow> window = MakeWindow(false);
  // Too early: it is logged and has no effect, so no "window.show" appears in the first list.
  window->Show();
  EXPECT_TRUE(IsLogged("Show after initialization"));
  window->Initialization();
  window->Initialization();
  EXPECT_EQ(Taken(), (Lines{"data.init", "controller.init", "screen.init", "window.init"}));
  window->ShowObservable().Subscribe(*window, [&] { window->Say("shown"); });
  window->Show();
  // Disabling hides the window, the Show in between does nothing, and enabling shows it again.
  // This gives one hide between two shows.
  window->SetDisable(true);
  window->Show();
  window->SetDisable(false);
  EXPECT_EQ(Taken(), (Lines{"window.shown", "window.show", "window.hide", "window.shown", "window.show"}));
  auto part = window->AddComponentUi(Make<TracedPart>(R"(<TracedPart name="part"/>)"));
  // Throws away the lines from adding the part, which are not the matter here.
  Taken();
  window->Close({*window, [&] { window->Say("called back"); }});
  EXPECT_EQ(Taken(), (Lines{"data.close", "controller.close", "screen.close", "part.close", "window.close",
                            "window.called back"}));
  // Closing has run its hooks and its callback, but the object itself lives on until the next
  // step.
  EXPECT_TRUE(window);
  Steps(1);
  EXPECT_FALSE(window);
}

TEST_F(WindowBaseTest, ALazyOneMakesOnePartAFrame) {
  engine::Ref<TracedWindow> window = MakeWindow(true);
  window->Initialization();
  EXPECT_EQ(Taken(), Lines{"window.init"});
  window->AddTask({}, {*window, [&] { window->Say("done"); }});
  // The window's own hook has run first, unlike in one that is not lazy. Then come one part a
  // frame and, after the last, the task that was added meanwhile.
  for (Lines expected : {Lines{"data.init"}, Lines{"controller.init"}, Lines{"screen.init"}, Lines{"window.done"}}) {
    Steps(1);
    EXPECT_EQ(Taken(), expected);
  }
}

TEST_F(WindowBaseTest, FindsChildrenByObjectThenByClass) {
  engine::Ref<TracedWindow> window = MakeWindow(false);
  window->Initialization();
  Taken();
  engine::Ref<TracedScreen> screen = window->GetScreen<TracedScreen>();
  EXPECT_EQ(Taken(), Lines{"TracedScreen.init"});
  EXPECT_EQ(screen->SceneObject()->Name(), "TracedScreen");  // not the first one of that class
  EXPECT_EQ(window->GetScreen<TracedScreen>(), screen);
  screen->Close();
  // A closed screen is not handed out again; the window makes a new one from the template.
  EXPECT_NE(window->GetScreen<TracedScreen>(), screen);
  // No controller has the name "TracedController", so the search falls back to the class and finds
  // the one called "controller".
  EXPECT_EQ(window->GetController<TracedController>(), window->GetController("controller"));
  EXPECT_FALSE(window->GetScreen("nobody"));
  _expectedErrors = {"error [not found] not found nobody"};
}

TEST_F(WindowBaseTest, OneBrokenPartSpoilsNoOther) {
  struct BrokenPart : ComponentUiBase {
    // Calling through an empty reference throws, which makes this part fail on purpose.
    void OnShow() override { engine::Ref<ComponentUiBase>()->Show(); }
  };
  ComponentUiBase& broken = engine::SceneObject::New("broken")->Add<BrokenPart>();
  auto sound = Make<TracedPart>(R"(<TracedPart name="sound"/>)");
  ComponentUiBase::InitializationUis({broken, sound});
  ComponentUiBase::ShowUis({broken, sound});
  EXPECT_EQ(Taken(), (Lines{"sound.init", "sound.show"}));
  // The callback belongs to the sound part, so the error names that part, and the task after it
  // still runs.
  engine::Callback brokenTask(*sound, [] { engine::Ref<ComponentUiBase>()->Show(); });
  sound->AddTaskList({brokenTask, {*sound, [&] { sound->Say("task"); }}}, {*sound, [&] { sound->Say("done"); }});
  EXPECT_EQ(Taken(), (Lines{"sound.task", "sound.done"}));
  _expectedErrors = {"error [exception] BrokenPart of broken: call through a reference to a missing ComponentUiBase",
                     "error [exception] TracedPart of sound: call through a reference to a missing ComponentUiBase"};
}

TEST_F(WindowBaseTest, OneThatNobodyInitialisedIsSwitchedOff) {
  auto forgotten = Make<TracedPart>(R"(<TracedPart name="forgotten"/>)");
  auto alone = Make<TracedPart>(R"(<TracedPart name="alone" ShowOnStart="true"/>)");
  // This one now belongs to the forgotten part, so it is not switched off by itself: its own flag
  // stays on although its owner is off.
  auto owned = forgotten->AddCorvaneBehaviour(alone);
  Taken();
  Steps(1);
  EXPECT_FALSE(forgotten->SceneObject()->IsActiveSelf());
  EXPECT_EQ(Taken(), (Lines{"alone.init", "alone.show"}));
  EXPECT_TRUE(owned->SceneObject()->IsActiveSelf());
}

}  // namespace
