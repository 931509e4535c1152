/*
 * Drives buttons, sliders and scroll views as a player would: a test builds a small scene from
 * markup, feeds presses, moves and wheel notches to the input, and steps the app so that the
 * controls can react. It then compares what subscribers were told with where things stand. The
 * scroll tests share one fixture, whose content is 700 units taller than its window. Input needs a
 * step to take effect, so steps separate the stages of a gesture.
 */
#include "engine/ui/Button.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Graphic.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/Scrollbar.h"
#include "engine/ui/Slider.h"
#include "engine/ui/UiTest.h"

using namespace engine;

namespace {

using ControlsTest = UiTest;

TEST_F(ControlsTest, AButtonCountsWhileItMayBePressed) {
  Show(R"(<Button name="ok" rect="0 0 100 50"><Image here="1"/></Button>)");
  auto button = Get<Button>("ok");
  int clicks = 0;
  button->OnClick().Subscribe(App::Owner(), [&] { clicks++; });
  Tap(At(0, 0));
  EXPECT_EQ(clicks, 1);
  button->SetInteractable(false);
  Tap(At(0, 0));
  EXPECT_EQ(clicks, 1);
  button->SetInteractable(true);
  // The event may be null here, so the handler must not read it unchecked.
  button->OnPointerClick(nullptr);  // code may press it too
  EXPECT_EQ(clicks, 2);
}

TEST_F(ControlsTest, APressedButtonLooksPressed) {
  Show(R"(<Button name="ok" rect="0 0 100 50"><Image here="1"/></Button>)");
  auto picture = Get<Graphic>("ok");
  Input::Test::Press(At(0, 0));
  App::Step();
  EXPECT_LT(picture->Tint().R, 1);
  Input::Test::Release();
  App::Step();
  EXPECT_EQ(picture->Tint(), Color::White());
}

TEST_F(ControlsTest, ASliderFollowsTheFinger) {
  Show(R"(
    <Slider name="volume" rect="0 0 240 40" Min="0" Max="100" IsWhole="true" Handle="#knob" Fill="#fill">
      <Image here="1"/>
      <Image key="fill" name="fill" stretch="0 0 0 0"/>
      <Object stretch="20 0 20 0"><Image key="knob" name="knob" rect="0 0 40 40"/></Object>
    </Slider>)");
  auto slider = Get<Slider>("volume");
  std::vector<float> values, releases;
  slider->OnValue().Subscribe(App::Owner(), [&](float value) { values.push_back(value); });
  slider->OnRelease().Subscribe(App::Owner(), [&](float value) { releases.push_back(value); });
  // Two equal calls, yet 30 is expected once: a value is told only when it changes.
  slider->SetValue(30);
  slider->SetValue(30);
  Input::Test::Press(At(0, 0));  // the middle of the track
  App::Step();
  // The knob's track is 240 - 20 - 20 = 200 units wide. Three of them are 1.5 of 100, and 51.5
  // becomes 52 because the slider is whole.
  Input::Test::Move(At(3, 0));  // no way is too short
  App::Step();
  Input::Test::Move(At(500, 300));
  App::Step();
  EXPECT_TRUE(releases.empty());
  Input::Test::Release();
  App::Step();
  EXPECT_EQ(values, (std::vector<float>{30, 50, 52, 100}));
  EXPECT_EQ(releases, (std::vector<float>{100}));
  // At the maximum the knob sits at the end of its inner track, 200 / 2 = 100 from the middle,
  // while the fill spans the full 240.
  EXPECT_EQ(Get<Graphic>("knob")->RectTransform()->Position().x, At(100, 0).x);
  EXPECT_EQ(Get<Graphic>("fill")->RectTransform()->Rect().Width, 240);
  slider->SetInteractable(false);
  Tap(At(0, 0));
  EXPECT_EQ(slider->Value(), 100);
}

// A window of 200 × 300 on a content of 1,000 units, with a bar beside it.
const char* scrolling = R"(
  <ScrollView name="view" rect="0 0 200 300" Content="#content" VerticalScrollbar="#bar">
    <Image here="1"/>
    <Image key="content" name="content" anchor="0 1 1 1" pivot="0.5 1" rect="0 0 0 1000">
      <Button name="row" stretch="0 0 0 0"><Image here="1"/></Button>
    </Image>
  </ScrollView>
  <Scrollbar key="bar" name="bar" rect="120 0 20 300" Handle="#handle">
    <Image here="1"/><Image key="handle" name="handle" stretch="0 0 0 0"/>
  </Scrollbar>)";

// VerticalPosition runs from 1 at the top to 0 at the bottom, while Place counts units from the
// top: 0 to 700. So VerticalPosition = 1 - Place / 700.
class ScrollTest : public UiTest {
protected:
  void SetUp() override {
    UiTest::SetUp();
    Show(scrolling);
    _view = Get<ScrollView>("view");
    _content = _view->Content();
  }
  float Place() const { return _content->AnchoredPosition().y; }
  // From the middle upwards, in equal steps.
  void Drag(float distance, int frames) {
    // The finger is still down when this returns. The caller has to release it, and so decides
    // whether it rests before that.
    Input::Test::Press(At(0, 0));
    App::Step();
    for (int i = 1; i <= frames; i++) {
      Input::Test::Move(At(0, distance * i / frames));
      App::Step();
    }
  }
  Ref<ScrollView> _view;
  Ref<RectTransform> _content;
};

TEST_F(ScrollTest, ADragMovesItAndAFlingRunsOut) {
  int ends = 0;
  _view->OnDragEnded().Subscribe(App::Owner(), [&] { ends++; });
  Drag(100, 10);
  EXPECT_NEAR(Place(), 90, 0.1f);  // the first ten pixels only begin the drag
  EXPECT_EQ(Get<Scrollbar>("bar")->Value(), _view->VerticalPosition());
  Input::Test::Release();
  App::Step();
  EXPECT_EQ(ends, 1);
  // Ten units a frame at 60 frames a second make 600 units a second.
  EXPECT_NEAR(_view->Velocity().y, 600, 60);
  float released = Place();
  Steps(6);
  EXPECT_GT(Place(), released + 30);
  int clicks = 0;
  Get<Button>("row")->OnClick().Subscribe(App::Owner(), [&] { clicks++; });
  Tap(At(0, 0));  // the touch holds it, and is not meant for what flies by
  float held = Place();
  Steps(60);
  EXPECT_EQ(Place(), held);
  EXPECT_EQ(clicks, 0);
  Tap(At(0, 0));
  EXPECT_EQ(clicks, 1);
}

TEST_F(ScrollTest, AFingerThatRestsBeforeItsReleaseDoesNotFling) {
  // In steps of 20 units the first step only begins the drag, which leaves 80.
  Drag(100, 5);
  Steps(12);
  Input::Test::Release();
  Steps(10);
  EXPECT_NEAR(Place(), 80, 0.1f);
}

TEST_F(ScrollTest, TheEndsHoldOrSpringBack) {
  // The finger asks for 180 units past the top, as the first 20 begin the drag. Clamped grants
  // none of them, Elastic about 70 and Free all.
  for (auto [movement, pulled] :
       {std::pair{ScrollMovement::Clamped, 0}, {ScrollMovement::Elastic, -70}, {ScrollMovement::Free, -180}}) {
    _view->SetMovement(movement);
    _view->SetVerticalPosition(1);
    Drag(-200, 10);
    EXPECT_NEAR(Place(), pulled, 12) << NameOf(movement);
    // Without this rest the release would fling, and Free would not stay at -180.
    Steps(12);
    Input::Test::Release();
    Steps(60);
    EXPECT_NEAR(Place(), movement == ScrollMovement::Free ? -180 : 0, 0.3f) << NameOf(movement);
  }
}

TEST_F(ScrollTest, AFlingAgainstTheEndStaysNearIt) {
  // At 120, 60 and 10 frames a second the overshoot must stay within the same bounds, so the
  // motion may not depend on the length of a frame.
  for (float frame : {1 / 120.0f, 1 / 60.0f, 0.1f}) {
    // 0.9 lies 70 units below the top, so the fling crosses the end within its first frames.
    _view->SetVerticalPosition(0.9f);
    _view->SetVelocity({0, -5000});
    float furthest = 0;
    for (float t = 0; t < 2; t += frame) {
      App::Step(frame);
      furthest = std::min(furthest, Place());
    }
    EXPECT_GT(furthest, -150) << frame;
    EXPECT_LT(furthest, -40) << frame;
    EXPECT_NEAR(Place(), 0, 0.3f) << frame;
  }
}

// Or a list that fits would move, and be drawn, in each frame.
TEST_F(ScrollTest, ARoundingErrorIsNoWayToGo) {
  for (float error : {-0.005f, 0.005f}) {
    Get<RectTransform>("content")->SetAnchoredPosition({0, error});
    Steps(3);
    EXPECT_EQ(Place(), error);
    EXPECT_EQ(_view->VerticalPosition(), 1);
  }
  _content->SetHeight(300.005f);  // all fits, but for a rounding error
  _content->SetAnchoredPosition({});
  EXPECT_EQ(_view->VerticalPosition(), 1);
}

TEST_F(ScrollTest, TheWheelAndTheBarMoveIt) {
  std::vector<float> told;
  _view->OnMoved().Subscribe(App::Owner(), [&](Vec2 position) { told.push_back(position.y); });
  Input::Test::Move(At(0, 0));
  Input::Test::Wheel(-2);
  App::Step();
  EXPECT_EQ(Place(), 200);
  // Five notches back from 200 would end at -300, so the move is cut at 0.
  Input::Test::Wheel(5);
  App::Step();
  EXPECT_EQ(Place(), 0);
  EXPECT_EQ(told, (std::vector<float>{1 - 200 / 700.0f, 1}));
  _view->SetWheelSensitivity(0);
  Input::Test::Wheel(-2);
  App::Step();
  EXPECT_EQ(Place(), 0);

  auto bar = Get<Scrollbar>("bar");
  EXPECT_FLOAT_EQ(bar->Size(), 0.3f);
  EXPECT_TRUE(bar->SceneObject()->IsActive());
  bar->SetValue(0);
  EXPECT_EQ(Place(), 700);
  // The bar spans -150 to 150 and its handle is 90 high, which leaves 210 to travel. The move by
  // 105 is half of that, hence 0.5.
  Input::Test::Press(At(120, -140));  // on its handle, which keeps its place under the finger
  App::Step();
  Input::Test::Move(At(120, -35));
  App::Step();
  Input::Test::Release();
  App::Step();
  EXPECT_NEAR(_view->VerticalPosition(), 0.5f, 0.001f);

  _content->SetHeight(200);  // all fits now
  // The content stood at 350 and is now shorter than the window, so it gets time to return to the
  // top.
  Steps(60);
  EXPECT_EQ(_view->VerticalPosition(), 1);
  EXPECT_NEAR(Place(), 0, 0.01f);
  EXPECT_EQ(bar->Size(), 1);
  EXPECT_FALSE(bar->SceneObject()->IsActive());
  _content->SetHeight(400);
  App::Step();
  EXPECT_TRUE(bar->SceneObject()->IsActive());
}

}  // namespace
