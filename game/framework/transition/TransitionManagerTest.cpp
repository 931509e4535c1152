/*
 * Checks when a transition reports its end and what it draws. The timing tests start transitions
 * on the shared manager, step the app by single frames and compare the trace that the callbacks
 * fill. The picture test saves frames as PNG files and measures how much of them has the cover's
 * colour, in a process of its own whose exit code carries the result. The frame counts assume
 * sixty steps a second, so 0.5 s is 30 frames, and the end is reported in the 31st.
 */
#include "game/framework/transition/TransitionManager.h"

#include "engine/render/Png.h"
#include "engine/render/Screen.h"
#include "game/core/define/Transition.h"
#include "game/framework/Common.h"
#include "game/framework/FrameworkTest.h"
#include "game/framework/transition/ITransition.h"

namespace {

class TransitionManagerTest : public FrameworkTest {
protected:
  // The text is captured by value, since the callback runs frames after the argument is gone.
  // App::Owner() ties it to the app and not to a scene object.
  engine::Callback Say(const std::string& what) {
    return {engine::App::Owner(), [what] { frameworkTrace.push_back(what); }};
  }
  static TransitionManager& Cover() { return Common::Transition(); }
};

TEST_F(TransitionManagerTest, ReportsItsEndAFrameAfterTheScreenIsCovered) {
  Cover().Out("VerticalOut", 0.5f, Say("covered"));
  Steps(30);
  EXPECT_TRUE(Cover().CurrentTransition());
  // Taken() hands over the trace and empties it, so each check sees just what was added since the
  // last one.
  EXPECT_EQ(Taken(), Lines());
  Steps(1);
  EXPECT_EQ(Taken(), Lines{"covered"});
  EXPECT_FALSE(Cover().CurrentTransition());

  // SetKeep holds the finished cover: 0.1 s is over after some 6 frames, yet the transition is
  // still current after 20. The In that follows ends by itself.
  Cover().SetKeep(true).Mute(true).Out("HoleOut", 0.1f);
  Steps(20);
  EXPECT_TRUE(Cover().CurrentTransition());
  Cover().In("HoleIn", 0.1f);
  Steps(20);
  EXPECT_FALSE(Cover().CurrentTransition());
  Lines lines = engine::Log::Lines();
  // Three transitions have run, one before Mute(true) and two after it, and a single sound is
  // logged.
  EXPECT_EQ(std::count(lines.begin(), lines.end(), "info sound effect transitions"), 1);
}

TEST_F(TransitionManagerTest, WhoWasReplacedHearsTheNextEnd) {
  Cover().Out("VerticalOut", 0.5f, Say("out"));
  Steps(10);
  Cover().In("VerticalIn", 0.5f, Say("in"));
  // Frame 39 since the Out, which alone would have reported in its 31st. The silence shows that
  // being replaced delays its callback to the end of the In, where both come in the order they
  // were started.
  Steps(29);
  EXPECT_EQ(Taken(), Lines());
  Steps(2);
  EXPECT_EQ(Taken(), (Lines{"out", "in"}));
  Cover().Out("CenterOut", 0.5f, Say("cleared"));
  Cover().Clear();
  // Twice the 0.5 s of the transition, so a callback that survived Clear() would have shown up.
  Steps(60);
  EXPECT_EQ(Taken(), Lines());
}

// The share of the last frame that has that colour.
float CoveredShare(engine::Color cover) {
  std::string file = testing::TempDir() + "/transition.png";
  EXPECT_TRUE(engine::Screen::SavePng(file));
  engine::detail::Picture picture = engine::detail::ReadPng(file);
  // The picture holds four bytes for a pixel; the fourth, alpha, is not compared.
  int covered = 0, count = picture.Width * picture.Height;
  for (int i = 0; i < count; i++) {
    engine::Color pixel(picture.Data[i * 4] / 255.0f, picture.Data[i * 4 + 1] / 255.0f,
                        picture.Data[i * 4 + 2] / 255.0f);
    // The differences of the three channels are added up. One step of a byte is about 0.004, so
    // five steps in all still pass and six do not. A pixel that is only half faded therefore
    // counts as not covered.
    covered += std::abs(pixel.R - cover.R) + std::abs(pixel.G - cover.G) + std::abs(pixel.B - cover.B) < 0.02f;
  }
  return static_cast<float>(covered) / static_cast<float>(count);
}

class TransitionPictureTest : public TransitionManagerTest {
protected:
  // `half`: the share that is wholly covered after half of the time, roughly. `isFreeEarly`: none of it on the way in.
  static void Watch(const char* out, const char* in, float half = 0.5f, bool isFreeEarly = false) {
    engine::Color green(0, 1, 0);
    Cover().SetColor(green).Out(out, 0.5f);
    Steps(1);
    EXPECT_LT(CoveredShare(green), 0.1f) << out;
    // Frame 15 of 30, the middle. With a half of 0.5, shares between 0.2 and 0.8 pass, as the
    // shapes grow at different rates.
    Steps(14);
    EXPECT_NEAR(CoveredShare(green), half, 0.3f) << out;
    Steps(15);
    // An exact comparison works here: when all pixels match, a number is divided by itself.
    EXPECT_EQ(CoveredShare(green), 1) << out;
    Cover().In(in, 0.5f);
    Steps(1);
    EXPECT_GT(CoveredShare(green), isFreeEarly ? 0.8f : 0.9f) << in;
    Steps(14);
    // With isFreeEarly the tolerance is 0 too, so not one covered pixel may be left at the middle
    // of the way in.
    EXPECT_NEAR(CoveredShare(green), isFreeEarly ? 0 : half, isFreeEarly ? 0 : 0.3f) << in;
    // One frame more than on the way out: frame 31 is the one that ends the transition.
    Steps(16);
    EXPECT_EQ(CoveredShare(green), 0) << in;
  }
  // Of one that lets the whole screen fade.
  static void WatchEnds(const char* name) {
    engine::Color green(0, 1, 0);
    Cover().SetColor(green).Out(name, 0.5f);
    Steps(30);
    EXPECT_EQ(CoveredShare(green), 1) << name;
    Cover().In(name, 0.5f);
    Steps(31);
    EXPECT_EQ(CoveredShare(green), 0) << name;
  }
  // Runs in the child process only. It starts an app that draws offscreen, tries the effects one
  // after the other and leaves through exit, so nothing after the call is reached.
  [[noreturn]] static void WatchAll() {
    engine::AppOptions options = Options();
    options.Graphics = engine::GraphicsMode::Offscreen;
    options.Width = 284;
    options.Height = 160;
    engine::App::Start(options);
    namespace Names = Define::Transition;
    Watch(Names::VerticalOut, Names::VerticalIn, 0.5f, true);
    Watch(Names::HorizontalOut, Names::HorizontalIn, 0.5f, true);
    Watch(Names::HorizontalLOut, Names::HorizontalLIn, 0.5f, true);
    Watch(Names::CenterOut, Names::CenterIn);
    Watch(Names::HoleOut, Names::HoleIn);
    Watch(Names::HoleLOut, Names::HoleLIn);
    // These have one name for both directions.
    for (const char* name :
         {Names::EpisodeShallowSlide, Names::EpisodeAutomaticDoor, Names::EpisodeMuddled, Names::EpisodeDimension,
          Names::EpisodeRecallCutoff, Names::EpisodeClockwise, Names::EpisodeCounterClockwise, Names::EpisodeHole}) {
      Watch(name, name);
    }
    for (const char* soft : {Names::EpisodeDeepSlide, Names::EpisodeFocus, Names::EpisodeFocusFlip}) {
      // Soft edges leave fewer pixels wholly covered at the middle, so the expected share is 0.2
      // and less than half of the screen has to match.
      Watch(soft, soft, 0.2f);
    }
    for (const char* fade : {Names::EpisodeFadeBlack, Names::EpisodeRecall}) WatchEnds(fade);
    engine::App::Shutdown();
    // Failed expectations in the child don't reach the parent by themselves; they become exit code
    // 1, and the parent expects 0.
    std::exit(HasFailure());
  }
};

// In a process of its own: pictures that were loaded without graphics stay blank for the life of theirs.
TEST_F(TransitionPictureTest, EachEffectCoversAndUncoversTheWholeScreen) {
  // In this style the child starts the test program afresh instead of going on from a fork, so it
  // inherits no pictures that were loaded before.
  GTEST_FLAG_SET(death_test_style, "threadsafe");
  EXPECT_EXIT(WatchAll(), testing::ExitedWithCode(0), "");
}

}  // namespace
