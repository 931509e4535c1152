/*
 * Plays presses, moves, wheel turns and raw SDL mouse events into the input and checks who hears
 * of them, and in what order. Small components on a scene built from markup write their calls as
 * lines such as "button.down" into one shared list. A test gives input, runs App::Step so that the
 * event system deals with it, then takes the list and compares it as a whole. Input without a step
 * in between falls into the same frame.
 */
#include "engine/input/SdlEvents.h"
#include "engine/ui/Button.h"
#include "engine/ui/EventSystem.h"
#include "engine/ui/Graphic.h"
#include "engine/ui/PointerEvent.h"
#include "engine/ui/UiTest.h"

#include <SDL_events.h>
#include "engine/testing/ExpectedErrors.h"

using namespace engine;

namespace {

std::vector<std::string> trace;
void Say(const Component& on, const char* what, const PointerEvent* event) {
  // A handler may be called with nullptr, which reads like the primary button: no number. The
  // right one gives "down1".
  std::string button = event && event->Button != 0 ? std::to_string(event->Button) : "";
  trace.push_back(on.SceneObject()->Name() + "." + what + button);
}

class Target : public Component, public PointerTarget {
public:
  void OnPointerEnter(const PointerEvent* event) override { Say(*this, "enter", event); }
  void OnPointerExit(const PointerEvent* event) override { Say(*this, "exit", event); }
  void OnPointerDown(const PointerEvent* event) override { Say(*this, "down", event); }
  void OnPointerUp(const PointerEvent* event) override { Say(*this, "up", event); }
  void OnPointerClick(const PointerEvent* event) override { Say(*this, "click", event); }
  FIELDS()
};
REGISTER(Target);

// Loses a fifth of its size while held: 100 wide, it reaches 40 from its middle instead of 50, so
// a press near the border ends up outside of what it has hit.
class Shrinker : public Target {
public:
  void OnPointerDown(const PointerEvent* event) override {
    Target::OnPointerDown(event);
    Transform()->SetLocalScale({0.8f, 0.8f, 1});
  }
  void OnPointerUp(const PointerEvent* event) override {
    Target::OnPointerUp(event);
    Transform()->SetLocalScale({1, 1, 1});
  }
  FIELDS()
};
REGISTER(Shrinker);

// OnDragReady keeps its default of false, so a press on the board's button still reaches that
// button until the default distance of 10 pixels is covered.
class Dragger : public Component, public DragTarget {
public:
  void OnDragBegin(const PointerEvent* event) override { Say(*this, "begin", event); }
  void OnDrag(const PointerEvent* event) override { Say(*this, "drag", event); }
  void OnDragEnd(const PointerEvent* event) override { Say(*this, "end", event); }
  void OnScroll(const PointerEvent* event) override { Say(*this, event->Delta.y > 0 ? "up" : "down", event); }
  FIELDS()
};
REGISTER(Dragger);

using Lines = std::vector<std::string>;

class PointerTest : public UiTest {
protected:
  // A board that can be dragged, with a button that holds a picture; another button beside the board.
  void SetUp() override {
    UiTest::SetUp();
    // A rect is the middle, then the size. In x the button spans -50 to 50, the board -200 to 200,
    // alone 350 to 450 and soft -450 to -350; 500 lies beside them all.
    Show(R"(
      <Image name="board" rect="0 0 400 400"><Dragger here="1"/>
        <Image name="button" rect="0 0 100 100"><Target here="1"/>
          <Image name="icon" rect="0 0 40 40"/>
        </Image>
      </Image>
      <Image name="alone" rect="400 0 100 100"><Target here="1"/></Image>
      <Image name="soft" rect="-400 0 100 100"><Shrinker here="1"/></Image>)");
    // The list outlives a test, and not every test empties it at its end.
    trace.clear();
  }
  static Lines Taken() { return std::exchange(trace, {}); }
};

struct Step {
  char Kind;  // Press, Move, Release, Cancel
  Vec2 Place;
};
struct Road {
  const char* Name;
  std::vector<Step> Steps;
  std::vector<std::string> Events;
};

// The roads share one scene, so each has to end with a release or a cancel, or the next would
// begin with a finger still down.
TEST_F(PointerTest, EventsComeInOrder) {
  Vec2 icon = At(0, 0), edge = At(45, 0), board = At(100, 0), alone = At(400, 0), aloneEdge = At(430, 0);
  // Just inside the border of soft at -450, but outside once the press has shrunk it to -440.
  Vec2 softEdge = At(-448, 0);
  // At ten pixels the drag takes the press from the button, which gets its up at once and no
  // click. The exit waits for the release, because 45 is still on the button. On soft, 3 to the
  // right is -445, off the shrunk picture and yet no exit; 12 to the left is -460, and the exit
  // comes.
  std::vector<Road> roads{
      {"a tap on a child reaches the button",
       {{'P', icon}, {'R', {}}},
       {"button.enter", "button.down", "button.up", "button.click", "button.exit"}},
      {"a small movement is still a tap",
       {{'P', icon}, {'M', icon + Vec2{9, 0}}, {'R', {}}},
       {"button.enter", "button.down", "button.up", "button.click", "button.exit"}},
      {"ten pixels drag the board and cost the click",
       {{'P', icon}, {'M', icon + Vec2{10, 0}}, {'M', edge}, {'R', {}}},
       {"button.enter", "button.down", "board.begin", "button.up", "board.drag", "board.drag", "board.end",
        "button.exit"}},
      {"without something to drag a press may wander",
       {{'P', alone}, {'M', aloneEdge}, {'R', {}}},
       {"alone.enter", "alone.down", "alone.up", "alone.click", "alone.exit"}},
      {"leaving and coming back",
       {{'P', alone}, {'M', At(500, 0)}, {'M', alone}, {'R', {}}},
       {"alone.enter", "alone.down", "alone.exit", "alone.enter", "alone.up", "alone.click", "alone.exit"}},
      {"released elsewhere",
       {{'P', alone}, {'M', At(500, 0)}, {'R', {}}},
       {"alone.enter", "alone.down", "alone.exit", "alone.up"}},
      {"what shrinks under the press doesn't slip away",
       {{'P', softEdge}, {'M', softEdge + Vec2{3, 0}}, {'R', {}}},
       {"soft.enter", "soft.down", "soft.up", "soft.click", "soft.exit"}},
      {"what has shrunk is soon left",
       {{'P', softEdge}, {'M', softEdge - Vec2{12, 0}}, {'R', {}}},
       {"soft.enter", "soft.down", "soft.exit", "soft.up"}},
      {"a cancelled touch does not click",
       {{'P', alone}, {'C', {}}},
       {"alone.enter", "alone.down", "alone.up", "alone.exit"}},
      {"a finger that began elsewhere only enters",
       {{'P', At(500, 0)}, {'M', alone}, {'R', {}}},
       {"alone.enter", "alone.exit"}},
      {"a press on the board can be dragged",
       {{'P', board}, {'M', board + Vec2{0, 20}}, {'C', {}}},
       {"board.begin", "board.drag", "board.end"}},
  };
  for (const Road& road : roads) {
    for (const Step& step : road.Steps) {
      if (step.Kind == 'P') Input::Test::Press(step.Place);
      if (step.Kind == 'M') Input::Test::Move(step.Place);
      if (step.Kind == 'R') Input::Test::Release();
      if (step.Kind == 'C') Input::Test::Cancel();
      App::Step();
    }
    EXPECT_EQ(Taken(), road.Events) << road.Name;
  }
}

TEST_F(PointerTest, AMouseStaysEnteredAndReportsAllButtons) {
  auto mouse = [](uint32_t type, int button, Vec2 place) {
    SDL_Event event{};
    event.type = type;
    // SDL_Event is a union, so just the member that belongs to the type may be filled.
    if (type == SDL_MOUSEMOTION) {
      event.motion.x = static_cast<int>(place.x);
      // SDL counts y from the top, Input from the bottom of a screen 640 high.
      event.motion.y = 640 - static_cast<int>(place.y);
    } else {
      event.button.button = static_cast<uint8_t>(button);
      event.button.x = static_cast<int>(place.x);
      event.button.y = 640 - static_cast<int>(place.y);
    }
    detail::HandleSdlEvent(event);
    App::Step();
  };
  mouse(SDL_MOUSEMOTION, 0, At(400, 0));
  EXPECT_EQ(Taken(), (Lines{"alone.enter"}));
  EXPECT_EQ(Input::TouchCount(), 0);
  mouse(SDL_MOUSEBUTTONDOWN, SDL_BUTTON_RIGHT, At(400, 0));
  EXPECT_EQ(Input::TouchCount(), 0);
  mouse(SDL_MOUSEBUTTONUP, SDL_BUTTON_RIGHT, At(400, 0));
  // No exit follows the click, as the mouse is still there; so the left button below brings no
  // second enter.
  EXPECT_EQ(Taken(), (Lines{"alone.down1", "alone.up1", "alone.click1"}));
  mouse(SDL_MOUSEBUTTONDOWN, SDL_BUTTON_LEFT, At(400, 0));
  EXPECT_EQ(Input::GetTouch(0).Phase, TouchPhase::Begin);
  mouse(SDL_MOUSEBUTTONUP, SDL_BUTTON_LEFT, At(400, 0));
  EXPECT_EQ(Taken(), (Lines{"alone.down", "alone.up", "alone.click"}));

  // It rests there while the target comes and goes.
  Get<Target>("alone")->SceneObject()->SetActive(false);
  // The target has to be off for a whole frame to be entered anew. It hears no exit, since it
  // isn't live then.
  App::Step();
  Get<Target>("alone")->SceneObject()->SetActive(true);
  App::Step();
  EXPECT_EQ(Taken(), (Lines{"alone.enter"}));
}

// As when the window fills the screen, or a frame takes long.
TEST_F(PointerTest, AMouseLeavesWhatItEnteredInTheFrameOfItsReturn) {
  Input::Test::Move(At(400, 0));
  App::Step();
  // No step before the next move: the mouse goes and returns within one frame, at the same place.
  // The old enter must still be closed before the new one.
  Input::Test::Cancel();
  Input::Test::Move(At(400, 0));
  App::Step();
  Input::Test::Move(At(100, 0));
  App::Step();
  EXPECT_EQ(Taken(), (Lines{"alone.enter", "alone.exit", "alone.enter", "alone.exit"}));
}

TEST_F(PointerTest, OnlyLiveTargetsAreTold) {
  auto lid = Get<Target>("button");
  lid->SetEnabled(false);
  Tap(At(0, 0));
  EXPECT_EQ(Taken(), Lines());
  // Longer than QuickTaps::Moment. Sooner, the tap would continue a series that began where no
  // live button was, and the button would take nothing.
  App::Step(1);
  lid->SetEnabled(true);
  lid->SceneObject()->Add<Target>();  // a second on the same object hears the same
  Tap(At(0, 0));
  EXPECT_EQ(Taken(), (Lines{"button.enter", "button.enter", "button.down", "button.down", "button.up", "button.up",
                            "button.click", "button.click", "button.exit", "button.exit"}));
}

TEST_F(PointerTest, TheWheelGoesToWhatCanBeDragged) {
  Input::Test::Move(At(0, 0));
  Input::Test::Wheel(1);
  App::Step();
  EXPECT_EQ(Taken(), (Lines{"button.enter", "board.up"}));
  EXPECT_EQ(Input::Axis("Mouse ScrollWheel"), 1);
}

// A tap meets the world if it begins and ends beside the controls and doesn't stray: 9 pixels
// pass, 30 don't, even if the finger comes back. The last two ways cross the border of alone at
// 450, once outwards and once inwards, and neither counts.
TEST_F(PointerTest, OnlyATapBesideAllControlsMeetsTheWorld) {
  Vec2 beside = At(500, 0), control = At(400, 0);
  struct Way {
    std::vector<Vec2> Places;
    bool MeetsWorld;
  } ways[] = {
      {{beside}, true},
      {{beside, beside + Vec2{9, 0}}, true},
      {{beside, beside + Vec2{30, 0}}, false},
      {{beside, beside + Vec2{30, 0}, beside}, false},
      {{control}, false},
      {{At(445, 0), At(454, 0)}, false},
      {{At(454, 0), At(445, 0)}, false},
  };
  for (const Way& way : ways) {
    Input::Test::Press(way.Places.front());
    App::Step();
    for (Vec2 place : way.Places) {
      Input::Test::Move(place);
      App::Step();
    }
    // The answer lasts one frame: false while the finger is down, known in the step of the
    // release, gone a step later.
    EXPECT_FALSE(EventSystem::Current()->HasTappedWorld());
    Input::Test::Release();
    App::Step();
    EXPECT_EQ(EventSystem::Current()->HasTappedWorld(), way.MeetsWorld) << &way - ways;
    App::Step();
    EXPECT_FALSE(EventSystem::Current()->HasTappedWorld());
  }
}

TEST_F(PointerTest, WithoutItsEventSystemNothingIsTouched) {
  Ref<EventSystem> system = EventSystem::Current();
  ASSERT_TRUE(system);
  Get<Target>("alone")->SceneObject()->Add<EventSystem>();  // a younger one does nothing
  Input::Test::Press(At(400, 0));
  App::Step();
  EXPECT_TRUE(system->IsPointerOver());
  system->SetEnabled(false);
  App::Step();  // what was held is let go of
  EXPECT_EQ(Taken(), (Lines{"alone.enter", "alone.down", "alone.up", "alone.exit"}));
  EXPECT_FALSE(system->IsPointerOver());
  // The input goes on counting the finger though nobody listens, so it is lifted before the next
  // press.
  EXPECT_EQ(Input::TouchCount(), 1);
  Input::Test::Release();
  App::Step();
  system->SetEnabled(true);
  // With the older one gone, the younger on alone takes over and tells the next tap in full.
  Destroy(system->SceneObject());
  App::Step();
  Input::Test::Press(At(400, 0));
  App::Step();
  Input::Test::Release();
  App::Step();
  EXPECT_EQ(Taken(), (Lines{"alone.enter", "alone.down", "alone.up", "alone.click", "alone.exit"}));
  EXPECT_TRUE(EventSystem::Current()->IsPointerOver());  // where the touch ended is known in its last frame
  App::Step();
  EXPECT_FALSE(EventSystem::Current()->IsPointerOver());
}

TEST_F(PointerTest, OnlyAMouseThatIsThereLiesOverSomething) {
  auto under = [] {
    App::Step();
    Ref<SceneObject> object = EventSystem::UnderMouse();
    return object ? object->Name() : "";
  };
  // Before any move a press is a finger. After the move below, the same call presses the mouse,
  // which stays where it is when released.
  Input::Test::Press(At(0, 0));
  EXPECT_EQ(under(), "") << "a finger";
  Input::Test::Release();
  App::Step();
  Input::Test::Move(At(0, 0));
  EXPECT_EQ(under(), "icon");
  Input::Test::Press(At(400, 0));
  EXPECT_EQ(under(), "alone");
  Input::Test::Release();
  EXPECT_EQ(under(), "alone");
  Get<Target>("alone")->SceneObject()->SetActive(false);
  EXPECT_EQ(under(), "");
  Input::Test::Move(At(0, 0));
  EXPECT_EQ(under(), "icon");
  Input::Test::Cancel();
  EXPECT_EQ(under(), "");
}

// The icon has no target, so its lines can come from the streams alone. They precede those of the
// button because enter and exit go from the hit object upwards.
TEST_F(PointerTest, EnterAndExitAsStreams) {
  Ref<SceneObject> icon = Get<Graphic>("icon")->SceneObject();
  PointerEnterOf(icon).Subscribe(App::Owner(), [](const PointerEvent& e) { trace.push_back("in " + e.Hit->Name()); });
  PointerExitOf(icon).Subscribe(App::Owner(), [] { trace.push_back("out"); });
  Tap(At(0, 0));
  // Listening takes nothing away from the button above.
  EXPECT_EQ(Taken(),
            (Lines{"in icon", "button.enter", "button.down", "button.up", "button.click", "out", "button.exit"}));
}

TEST_F(PointerTest, AFaultInOneHandlerKeepsNobodyElseFromHearing) {
  engine::ExpectError("Fault of alone");
  struct Fault : Component, PointerTarget {
    void OnPointerClick(const PointerEvent*) override { throw std::runtime_error("broken"); }
  };
  Get<Target>("alone")->SceneObject()->Add<Fault>();
  // One Target was added before the faulty component and one after it, so both neighbours have to
  // hear the click.
  Get<Target>("alone")->SceneObject()->Add<Target>();
  Tap(At(400, 0));
  EXPECT_EQ(std::count(trace.begin(), trace.end(), "alone.click"), 2);
  EXPECT_EQ(Log::Lines().size(), 1u);
  Log::ClearLines();
}

}  // namespace
