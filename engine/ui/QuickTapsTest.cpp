/*
 * Taps at given frame rates and gaps and counts the clicks that the rules for quick taps let
 * through. The scene holds buttons of different kinds, and their clicks are counted by name.
 * TapAll clears the counts, taps at one place and rests, so a count read afterwards belongs to its
 * last run and the next run begins a new series. Gaps below or above QuickTaps::Moment, 0.4
 * seconds, decide which taps belong together.
 */
#include "engine/ui/QuickTaps.h"

#include "engine/ui/Button.h"
#include "engine/ui/EventSystem.h"
#include "engine/ui/Graphic.h"
#include "engine/ui/Image.h"
#include "engine/ui/Slider.h"
#include "engine/ui/UiTest.h"

using namespace engine;

namespace {

class SampleSwitch : public Button {
public:
  bool IsSwitch() const override { return true; }
  FIELDS_ON(Button)
};
REGISTER(SampleSwitch);

struct Hand {
  float FrameRate;
  float Gap;  // seconds from press to press
  int Taps;
};

class QuickTapsTest : public UiTest {
protected:
  void SetUp() override {
    UiTest::SetUp();
    // Ask and question share a place, as do slow and fast, so what a click shows catches the
    // hand's next tap. The lid and the sheet cover everything, but just the lid is a button.
    Show(R"(
      <Image name="plus" rect="0 0 100 100"><Button here="1"/></Image>
      <Image name="switch" rect="200 0 100 100"><SampleSwitch here="1"/></Image>
      <Image name="swap" rect="-400 0 100 100"><Button here="1"/><OneTap here="1"/></Image>
      <Image name="ask" rect="400 0 100 100"><Button here="1"/></Image>
      <Image name="question" rect="400 0 100 100" active="false"><Button here="1"/></Image>
      <Image name="page" rect="-510 0 100 100"><EachTap here="1"/><Button here="1"/></Image>
      <Object rect="-200 0 100 100"><OneButton here="1"/>
        <Image name="slow" rect="0 0 100 100"><Button here="1"/></Image>
        <Image name="fast" rect="0 0 100 100" active="false"><Button here="1"/></Image>
      </Object>
      <Image name="lid" stretch="0 0 0 0" active="false"><Button here="1"/></Image>
      <Image name="sheet" stretch="0 0 0 0" active="false"/>)");
    for (const char* name : {"plus", "switch", "swap", "ask", "question", "page", "slow", "fast"}) {
      Get<Button>(name)->OnClick().Subscribe(App::Owner(), [this, name] { _clicks[name]++; });
    }
    Get<Button>("ask")->OnClick().Subscribe(App::Owner(), [this] { Ask(); });
    // Each hides itself and shows the other, so the taps of a series meet changing objects; the
    // OneButton above makes them one.
    for (auto [from, to] : {std::pair("slow", "fast"), {"fast", "slow"}}) {
      Get<Button>(from)->OnClick().Subscribe(App::Owner(), [=, this] {
        Get<Button>(from)->SceneObject()->SetActive(false);
        Get<Button>(to)->SceneObject()->SetActive(true);
      });
    }
  }

  void Ask() {
    Get<Button>("question")->SceneObject()->SetActive(true);
    QuickTaps::HasCome(Get<Button>("question")->SceneObject());
  }
  static void Pass(const Hand& hand, float seconds) {
    for (int i = 0; i < std::lround(seconds * hand.FrameRate); i++) App::Step(1 / hand.FrameRate);
  }
  // Two frames of each gap the finger is down. Then it rests.
  void TapAll(const Hand& hand, float x) {
    _clicks.clear();
    for (int i = 0; i < hand.Taps; i++) {
      Input::Test::Press(At(x, 0));
      App::Step(1 / hand.FrameRate);
      Input::Test::Release();
      App::Step(1 / hand.FrameRate);
      // Press and release are part of the gap: 0.05 seconds at 60 frames a second leave one frame
      // here, which makes three from press to press.
      Pass(hand, hand.Gap - 2 / hand.FrameRate);
    }
    // Longer than the moment, so a new series follows, but shorter than the 1.5 seconds after
    // which a hand no longer counts as steady.
    Pass(hand, 0.5f);
  }
  int ClicksOn(const std::string& name) { return _clicks[name]; }

private:
  std::map<std::string, int> _clicks;
};

TEST_F(QuickTapsTest, ASeriesMeetsOnlyWhatItBeganWith) {
  // Five taps at 0.35 seconds take 1.4 from first to last and are still one series, since time is
  // measured from the latest tap.
  for (const Hand& hand : {Hand{60, 0.05f, 2}, {60, 0.15f, 3}, {30, 0.2f, 5}, {60, 0.35f, 5}, {10, 0.3f, 3}}) {
    SCOPED_TRACE(std::to_string(hand.Taps) + " taps each " + std::to_string(hand.Gap) + " s");
    TapAll(hand, 0);
    EXPECT_EQ(ClicksOn("plus"), hand.Taps);
    TapAll(hand, -200);
    EXPECT_EQ(ClicksOn("slow") + ClicksOn("fast"), hand.Taps) << "they stand in for each other";
    for (int time = 1; time <= 2; time++) {  // after a rest the next tap counts
      TapAll(hand, 200);
      EXPECT_EQ(ClicksOn("switch"), 1);
      TapAll(hand, -400);
      EXPECT_EQ(ClicksOn("swap"), 1);
    }
    TapAll(hand, 400);
    EXPECT_EQ(ClicksOn("ask"), 1);
    EXPECT_EQ(ClicksOn("question"), 0);
    Get<Button>("question")->SceneObject()->SetActive(false);
  }
  TapAll({60, 0.5f, 3}, 200);
  EXPECT_EQ(ClicksOn("switch"), 3) << "single taps";
}

// The first of three taps closes the lid, and two fall on what lies behind. The series belongs to
// the lid, so they pass only under an enabled EachTap.
TEST_F(QuickTapsTest, WhatLiesBehindTakesASeriesOnlyIfItDecidesNothing) {
  Ref<SceneObject> lid = Get<Button>("lid")->SceneObject();
  Get<Button>("lid")->OnClick().Subscribe(App::Owner(), [lid] { lid->SetActive(false); });
  auto clicksBehindLid = [&](const char* name, float x) {
    lid->SetActive(true);
    TapAll({60, 0.15f, 3}, x);
    return ClicksOn(name);
  };
  EXPECT_EQ(clicksBehindLid("page", -510), 2);
  EXPECT_EQ(clicksBehindLid("slow", -200), 0);
  Get<EachTap>("page")->SetEnabled(false);
  EXPECT_EQ(clicksBehindLid("page", -510), 0);
}

TEST_F(QuickTapsTest, ASeriesFromWhenNothingTookTapsMeetsNothing) {
  const std::function<void(bool)> switches[] = {
      [events = EventSystem::Current()](bool isOn) { events->SetEnabled(isOn); },
      [sheet = Get<Image>("sheet")->SceneObject()](bool isOn) { sheet->SetActive(!isOn); },  // as over a slow answer
  };
  for (auto& takeTaps : switches) {
    takeTaps(false);
    Input::Test::Press(At(0, 0));
    Steps(18);
    Input::Test::Release();
    // Must stay shorter than the moment, or the next tap would begin a series of its own and
    // count.
    Steps(18);
    takeTaps(true);
    for (int clicks : {0, 3}) {  // and after a pause
      TapAll({60, 0.2f, 3}, 0);
      EXPECT_EQ(ClicksOn("plus"), clicks);
    }
  }
}

TEST_F(QuickTapsTest, WhoHasMissedAButtonMayTapItAtOnce) {
  Tap(At(55, 0));
  Tap(At(45, 0));
  EXPECT_EQ(ClicksOn("plus"), 1);
}

TEST_F(QuickTapsTest, WhatShowsSomethingNewRestsAMoment) {
  const Hand once{60, 0.1f, 1};
  Ask();
  TapAll(once, 400);
  EXPECT_EQ(ClicksOn("question"), 0);
  TapAll(once, 400);
  EXPECT_EQ(ClicksOn("question"), 1);
  Get<Button>("question")->OnClick().Subscribe(App::Owner(), [this] { Ask(); });  // the same one asks once more
  TapAll({60, 0.2f, 5}, 400);
  EXPECT_EQ(ClicksOn("question"), 1);

  // Half a moment, 0.2 seconds, divides the two. A series from 0.05 on gets nothing, even at 0.45.
  // One from 0.25 loses its first tap and is heard at 0.45; that click asks anew, so the tap at
  // 0.65 is lost.
  for (auto [seconds, clicks] : {std::pair(0.05f, 0), {0.25f, 1}}) {  // a blind hand, and one that was only too early
    Steps(60);
    Ask();
    Pass(once, seconds);
    TapAll({60, 0.2f, 3}, 400);
    EXPECT_EQ(ClicksOn("question"), clicks) << seconds;
  }

  Ask();
  Input::Test::Press(At(400, 0));
  App::Step(1.5f);  // it took long to open it, and the press may have come at once
  Input::Test::Release();
  App::Step();
  // This is the click of the last run above, as only TapAll clears the counts. The press added
  // none: in so long a frame it may be as old as the question.
  EXPECT_EQ(ClicksOn("question"), 1);
  TapAll(once, 400);  // the second click of a double one
  EXPECT_EQ(ClicksOn("question"), 0);
}

TEST_F(QuickTapsTest, AHandThatTurnedPagesMeetsNothingOnTheLast) {
  engine::Ref<engine::SceneObject> last = Get<Button>("question")->SceneObject();
  Get<Button>("ask")->OnClick().Subscribe(App::Owner(), [&] { QuickTaps::EndsTaps(last); });
  for (auto [gap, taps] : {std::pair{0.5f, 4}, {0.8f, 3}, {1.2f, 2}}) {
    SCOPED_TRACE(gap);
    TapAll({60, gap, taps}, 400);
    EXPECT_EQ(ClicksOn("ask"), 1);
    EXPECT_EQ(ClicksOn("question"), 0);
    Steps(60);
    TapAll({60, gap, 3}, 400);
    EXPECT_EQ(ClicksOn("question"), 3) << "after a pause";
    last->SetActive(false);
    Steps(60);
  }
  // The 2 seconds run from the release of the first tap, so the tap 2 seconds after the first
  // press is still early; those at 2.5 and 3 count.
  TapAll({60, 0.5f, 7}, 400);
  EXPECT_EQ(ClicksOn("question"), 2) << "it has had time to see it";
  last->SetActive(false);
  Steps(60);
  TapAll({60, 0.1f, 1}, 360);
  TapAll({60, 0.1f, 1}, 440);
  EXPECT_EQ(ClicksOn("question"), 1) << "at another place";
}

TEST_F(QuickTapsTest, WhatWaitsForAPauseTakesNoTapThatGoesOn) {
  TapAll({60, 1, 1}, 400);
  QuickTaps::WaitsForPause(Get<Button>("question")->SceneObject());
  // Ten taps last far longer than the 2 seconds of EndsTaps. The first comes less than 1.5 seconds
  // after the last release, so it is no pause.
  TapAll({60, 1, 10}, 400);
  EXPECT_EQ(ClicksOn("question"), 0);
  TapAll({60, 0.1f, 1}, 440);
  EXPECT_EQ(ClicksOn("question"), 1) << "at another place";
  QuickTaps::WaitsForPause(Get<Button>("question")->SceneObject());
  TapAll({60, 1, 3}, 440);
  Steps(60);
  TapAll({60, 1, 2}, 440);
  EXPECT_EQ(ClicksOn("question"), 2) << "after a pause";
}

TEST_F(QuickTapsTest, AHandThatRestedThroughAWaitIsHeardSoon) {
  for (auto [wait, clicks] : {std::pair{1.0f, 0}, {0.3f, 2}}) {
    TapAll({60, 0.1f, 1}, 400);
    // The last tap is about 0.6 seconds old. A wait of 1 second includes it, and all three taps
    // are lost; one of 0.3 doesn't, and just the first falls into the question's first moment.
    QuickTaps::EndsTaps(Get<Button>("question")->SceneObject(), Time::UnscaledNow() - wait);
    TapAll({60, 0.5f, 3}, 400);
    EXPECT_EQ(ClicksOn("question"), clicks);
    Get<Button>("question")->SceneObject()->SetActive(false);
    Steps(60);
  }
}

TEST_F(QuickTapsTest, ADragIsNoTap) {
  Show(R"(<ScrollView rect="0 0 100 100" Content="#rows"><Image here="1"/>
    <Object key="rows" rect="0 -50 100 200">
      <Image name="upper" rect="0 50 100 100"><Button here="1"/></Image>
      <Image name="lower" rect="0 -50 100 100"><Button here="1"/></Image>
    </Object></ScrollView>)");
  int clicks = 0;
  Get<Button>("lower")->OnClick().Subscribe(App::Owner(), [&] { clicks++; });
  Input::Test::Press(At(0, 0));
  // Brings lower to where upper was pressed. If the drag counted as a tap, the series would belong
  // to upper and lower would refuse the next one.
  for (float y : {20, 120}) {
    App::Step();
    Input::Test::Move(At(0, y));
  }
  Steps(10);  // no fling
  Input::Test::Release();
  App::Step();
  Tap(At(0, 0));
  EXPECT_EQ(clicks, 1);
}

TEST_F(QuickTapsTest, ASliderThatHasJustComeFollowsADrag) {
  Show(R"(<Slider name="volume" rect="0 0 200 40" Handle="#knob"><Image here="1"/>
    <Object stretch="0 0 0 0"><Object key="knob" rect="0 0 40 40"/></Object></Slider>)");
  auto slider = Get<Slider>("volume");
  float released = -1;
  slider->OnRelease().Subscribe(App::Owner(), [&](float value) { released = value; });
  QuickTaps::HasCome(slider->SceneObject());
  Input::Test::Press(At(-50, 0));
  App::Step();
  // The press points at 50 of 200 units, yet sets no 0.25. The drag then follows the finger's
  // place: 150 of 200 is 0.75.
  EXPECT_EQ(slider->Value(), 0);
  Input::Test::Move(At(50, 0));
  App::Step();
  Input::Test::Release();
  App::Step();
  EXPECT_EQ(released, 0.75f);
}

}  // namespace
