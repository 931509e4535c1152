/*
 * Plays whole draws through the real window by taps and waits, and checks what is on the stage and
 * what remains afterwards. Choose fixes the cards the server will deal, Start draws and waits
 * until the skip button shows, and CloseResult leaves the popup and checks that the stage is gone.
 * The tests cover random tapping, matching of characters and effects, timeline state between
 * draws, fast-forward, framing and closing at awkward moments.
 */
#include <random>

#include "engine/render/Camera.h"
#include "engine/render/Screen.h"
#include "engine/timeline/Director.h"
#include "game/gacha/GachaPopupScreen.h"
#include "game/gacha/GachaTest.h"
#include "game/gacha/performance/GachaDirectionContainer.h"
#include "game/gacha/popup/GachaResultPopup.h"
#include "game/gacha/popup/GachaResultSinglePopup.h"
#include "game/puppet/model/humanoid/FacialPuppet.h"

namespace {

constexpr size_t One = 0, Ten = 1;  // buttons

class GachaPerformanceTest : public GachaTest {
protected:
  void Choose(const std::string& cardIds) { _server->Control(R"({"NextDraws": [)" + cardIds + "]}"); }
  void Start(size_t button) {
    Draw(button);
    player.Wait("スキップ");
  }
  static engine::Ref<engine::Director> Director(const char* name) {
    return engine::Find(name)->Get<engine::Director>();
  }
  // The costumes of those who can be seen on the stage.
  static std::string OnStage() {
    // The names are joined, so two visible characters in c_ur05 would read "c_ur05c_ur05" and fail
    // a comparison with one name.
    std::string costumes;
    for (auto& puppet : engine::FindFirst<GachaDirectionContainer>()->SceneObject()->GetBelow<FacialPuppet>()) {
      costumes += puppet->Tools.Costume->Name;
    }
    return costumes;
  }
  void CloseResult() {
    player.Wait("閉じる");
    player.Pass(0.3f);
    player.Tap("閉じる");
    player.Pass(0.3f);
    EXPECT_FALSE(engine::FindFirst<GachaDirectionContainer>());
    ExpectNothingHeld();
  }
};

TEST_F(GachaPerformanceTest, WhateverIsPressedWhenOneResultPopupFollows) {
  Open();
  player.SetFrameRate(20);
  int shown = 0;
  auto popups = Window()->GetScreen<GachaPopupScreen>();
  engine::Merge(popups->GachaResultPopup->ShowObservable(), popups->GachaResultSinglePopup->ShowObservable())
      .Subscribe(*popups, [&] { shown++; });
  // The middle of the screen, the corner that goes on, the skip button.
  const engine::Vec2 places[] = {{569, 320}, {1056, 598}, {1056, 42}};
  // The fixed seed gives the same taps every time, so a failing run number can be repeated.
  std::mt19937 dice(1);
  for (int run = 1; run <= 16; run++) {
    SCOPED_TRACE(run);
    // Runs 4, 8, 12 and 16 draw ten, the others one.
    Draw(run % 4 == 0 ? Ten : One);
    ASSERT_TRUE(StepUntil([] { return engine::FindFirst<GachaDirectionContainer>() != nullptr; }));
    // In runs 8 and 16 the value 1000 lies beyond the limit of 400 taps, so the skip button is
    // never aimed at and the performance must end by ordinary taps. Elsewhere the first skip comes
    // at tap 0 to 9.
    int skipsFrom = run % 8 == 0 ? 1000 : static_cast<int>(dice() % 10);
    for (int tap = 0; engine::FindFirst<GachaDirectionContainer>(); tap++) {
      ASSERT_LT(tap, 400);
      // With skipsFrom at 3, taps 0 to 2 choose between the first two places, tap 3 goes to the
      // skip button, and later ones choose among all three.
      player.Tap(places[tap == skipsFrom ? 2 : dice() % (tap > skipsFrom ? 3 : 2)]);
      // Pauses run from 0 to 0.35 seconds in steps of 0.05.
      player.Pass(static_cast<float>(dice() % 8) * 0.05f);
    }
    CloseResult();
    // The count runs on over all draws, so both a missing popup and a doubled one show up in the
    // run that caused them.
    ASSERT_EQ(shown, run);
  }
}

TEST_F(GachaPerformanceTest, EachResultHasItsOwnCharacterAndEffects) {
  Open();
  player.SetFrameRate(20);
  // Card 504 comes twice in a row, so two results with the same costume each need a puppet of
  // their own.
  Choose("102, 504, 504, 203, 901");
  Start(Ten);
  // During part A the characters are built but still hidden.
  EXPECT_EQ(OnStage(), "");
  player.Tap("wish");
  for (auto [costume, isRare] :
       {std::pair{"c_mag01", false}, {"c_ur05", true}, {"c_ur05", true}, {"c_sr02", true}, {"c_unw09", false}}) {
    ASSERT_TRUE(StepUntil([] { return engine::Find("impact") != nullptr; }));
    EXPECT_EQ(OnStage(), costume);
    EXPECT_EQ(engine::Find("thunder") != nullptr, isRare) << costume;
    EXPECT_EQ(engine::Find("confetti") != nullptr, isRare) << costume;
    player.Tap({1056, 598});
    // Without this pause the next search could find the impact of the character just left.
    player.Pass(0.5f);
  }
}

TEST_F(GachaPerformanceTest, SharedTimelinesAreSetAnewForEachDraw) {
  Open();
  // The single draw is repeated after the ten, to show that the muting of the ten does not linger
  // in the shared timeline.
  for (size_t button : {One, Ten, One}) {
    Start(button);
    std::string heard;
    // One sign per output track: '-' for muted, 'x' for active. A single draw mutes the first,
    // keeps the next five and mutes the rest; a draw of ten mutes only the second.
    for (auto& output : Director("director_a")->Timeline()->Outputs()) heard += output.Track()->Muted() ? '-' : 'x';
    EXPECT_EQ(heard, button == One ? "-xxxxx---------" : "x-xxxxxxxxxxxxx");
    player.Tap("スキップ");
    CloseResult();
  }
}

TEST_F(GachaPerformanceTest, AFastForwardEndsAtItsMarkerAndTheLoopsWait) {
  Open();
  Start(Ten);
  struct {
    const char *Area, *Director;
    double Marker;
  } parts[] = {{"fast_forward_a", "director_a", 4.3}, {"fast_forward_c", "director_c", 4.4}};
  for (auto& part : parts) {
    player.Tap(part.Area);
    EXPECT_EQ(engine::Time::Scale(), 3);
    ASSERT_TRUE(StepUntil([] { return engine::Time::Scale() == 1; }));
    // At 60 frames a second and threefold speed one step covers 0.05 seconds of the timeline, so
    // 0.15 allows for three steps.
    EXPECT_NEAR(Director(part.Director)->Time(), part.Marker, 0.15);
    // Four frames a second turn the 30 seconds of waiting into only 120 steps. The director must
    // still be playing afterwards, since it loops until a tap.
    player.SetFrameRate(4);
    player.Pass(30);
    player.SetFrameRate(60);
    EXPECT_EQ(Director(part.Director)->State(), engine::DirectorState::Playing);
    player.Tap({569, 320});
  }
}

TEST_F(GachaPerformanceTest, InATallWindowNobodyStandsBesideThePicture) {
  // Set before the window opens, so the stage is built for the tall shape.
  engine::Screen::SetResolution(700, 1000);
  Open();
  player.SetFrameRate(20);
  Start(One);
  player.Tap("タップして願いをかけよう");
  player.Wait("タップで続ける");
  auto stage = engine::FindFirst<GachaDirectionContainer>()->SceneObject();
  engine::Vec3 her = stage->GetBelow<FacialPuppet>().at(0)->Transform()->Position();
  EXPECT_NEAR(engine::Find("camera")->Get<engine::Camera>()->WorldToScreen(her).x, 460, 60);
}

TEST_F(GachaPerformanceTest, WhoSpinsRoundInHerPoseStaysInThePicture) {
  Open();
  player.SetFrameRate(20);
  Choose("102");
  Start(One);
  player.Tap("タップして願いをかけよう");
  ASSERT_TRUE(StepUntil([] { return Director("director_c")->Time() > 2.8; }));
  auto stage = engine::FindFirst<GachaDirectionContainer>()->SceneObject();
  engine::Ref<engine::Transform> hip = stage->GetBelow<FacialPuppet>().at(0)->Bones.Hips->Transform();
  auto camera = engine::Find("camera")->Get<engine::Camera>();
  float turned = 0;
  for (engine::Vec3 forward = hip->Forward(); Director("director_c")->Time() < 4.4; player.Pass(0.1f)) {
    // The angle between two directions shrinks again past 180 degrees, so the largest value is
    // kept rather than the last.
    turned = std::max(turned, engine::Angle(forward, hip->Forward()));
    engine::Vec3 seen = camera->WorldToScreen(hip->Position());
    // A point behind the camera can still have a plausible x, so the depth is checked as well.
    EXPECT_GT(seen.z, 0);
    EXPECT_NEAR(seen.x, 569, 300) << Director("director_c")->Time();
  }
  // Guards the test itself: with a pose that hardly turns, the checks above would pass without
  // proving anything.
  EXPECT_GT(turned, 120) << "she does not spin any more";
}

TEST_F(GachaPerformanceTest, TheWindowMayGoAtAnyMoment) {
  Open();
  player.SetFrameRate(20);
  // The cover alone takes 0.5 seconds, so 0 and 0.3 interrupt the draw before there is a stage. At
  // 3 seconds a fast-forward is started first, so the window goes while time runs at another
  // scale.
  for (float seconds : {0.0f, 0.3f, 0.6f, 0.9f, 3.0f}) {
    SCOPED_TRACE(seconds);
    Draw(Ten);
    player.Pass(seconds);
    if (seconds == 3) player.Tap("fast_forward_a");
    Common::Window().Reload();
    player.Pass(4);
    ExpectNothingHeld();
    EXPECT_FALSE(engine::FindFirst<GachaDirectionContainer>());
    // The performance switches this light off; it is found again only if the abandoned routine
    // gave it back.
    EXPECT_TRUE(engine::Find("puppet_view_light"));
    player.Wait("提供割合");
  }
}

}  // namespace
