/*
 * Plays clips of one second on a clock that the tests move by hand, and compares a log of what
 * plays and which callbacks come. Trace moves the time and notes each change in the set of playing
 * clips; Say notes its word from inside a callback, so one list shows the order of both. Trace
 * hands the log over, empties it and remembers what played last, so the next expectation starts
 * where the one before ended.
 */
#include <gtest/gtest.h>

#include "engine/animation/ClipPlayer.h"
#include "game/puppet/model/motion/SimpleMotionController.h"
#include "game/puppet/model/parts/AttachmentSet.h"

namespace Corvane::Core3d {

namespace {

class MotionControllerTest : public testing::Test {
protected:
  using Texts = std::vector<std::string>;
  using Wrap = MotionController::AnimationWrapMode;

  void SetUp() override {
    engine::App::Start({.ManualClock = true});
    _motion.Parent = engine::SceneObject::New("puppet")->Transform();
    _motion.Initialization({.Name = "group",
                            .Idle = ClipOf("stand", engine::WrapMode::Loop),
                            .Breakdown = ClipOf("kneel", engine::WrapMode::Loop),
                            .OneShot = {},
                            .Arts = ClipOf("strike"),
                            .Magic = {},
                            .Support = {},
                            .Damage = ClipOf("flinch"),
                            .Death = {}});
  }
  void TearDown() override { engine::App::Shutdown(); }

  // Of one second.
  static Ref<engine::Clip> ClipOf(const std::string& name, engine::WrapMode wrap = engine::WrapMode::Once) {
    Ref<engine::Clip> clip(new engine::Clip());
    clip->SetName(name);
    clip->SetLength(1);
    clip->SetWrap(wrap);
    return clip;
  }
  engine::Callback Say(
      const std::string& word, engine::Action then = [] {}) {
    return {*_motion.Parent, [=, this] {
              _trace.push_back(word + "!");
              then();
            }};
  }
  // Every change of what plays, and every callback, in that many tenths of a second.
  Texts Trace(int tenths, MotionController* motion = nullptr) {
    engine::ClipPlayer& player = (motion ? *motion : _motion).Animation();
    for (int i = 0;; i++) {
      std::string now;
      // Names are joined in the order of the player's tags, not of their start: an idle that fades
      // in over "lower" still reads "stand+lower".
      for (const std::string& tag : player.Tags()) {
        if (player.IsPlaying(tag)) now += (now.empty() ? "" : "+") + player.State(tag)->Clip()->Name();
      }
      if (now != std::exchange(_playing, now)) _trace.push_back(now);
      // Looks before the first step and after the last: 30 tenths are 60 steps and 61 looks.
      if (i == tenths * 2) return std::exchange(_trace, {});
      engine::App::Step(0.05f);
    }
  }

  SimpleMotionController _motion;
  Texts _trace;
  // The group begins with its idle, which is therefore no change.
  std::string _playing = "stand";
};

TEST_F(MotionControllerTest, AMotionReturnsToTheIdleAndALoopEndsOnlyWhenItIsInterrupted) {
  _motion.PlayIdle(Say("idle"), false, 0.5f);
  EXPECT_EQ(Trace(30), Texts{});
  _motion.PlayMagic(Say("magic that she lacks"), false, 0);
  _motion.PlayArts(Say("arts"), true, 0);
  // The queue brings the idle back before the routine notices that the strike is over, so "stand"
  // precedes "arts!". The missing magic leaves no callback.
  EXPECT_EQ(Trace(30), (Texts{"idle!", "stand+strike", "strike", "stand", "arts!"}));
}

TEST_F(MotionControllerTest, ABreakDuringAMotionShowsAtItsEnd) {
  _motion.PlayArts(Say("arts"), false, 0);
  Trace(5);
  _motion.SetBreakdown(true);
  EXPECT_EQ(Trace(4), Texts{});
  // The idle was queued when the strike began; the routine then puts the breakdown in its place.
  EXPECT_EQ(Trace(10), (Texts{"stand", "arts!", "kneel"}));
  _motion.PlayDamage(Say("damage"), false, 0);
  EXPECT_EQ(Trace(20), (Texts{"flinch", "kneel", "damage!"}));
  _motion.SetBreakdown(false);
  EXPECT_EQ(Trace(10), (Texts{"stand+kneel", "stand"}));
}

TEST_F(MotionControllerTest, ACallbackMayStartTheNextMotion) {
  auto flinch = [this] { _motion.PlayDamage(Say("damage"), false, 0); };
  _motion.PlayArts(Say("arts", flinch), false, 0);
  EXPECT_EQ(Trace(30), (Texts{"strike", "stand", "arts!", "flinch", "stand", "damage!"}));

  // When it was interrupted, the motion that interrupted it wins; nobody's callback is lost.
  _motion.PlayArts(Say("arts", flinch), false, 0);
  // No time has passed, so the strike is never seen. Its callback starts the flinch, which the
  // wave replaces at once; "damage!" waits in the list and comes with "wave!".
  _motion.PlayOneShot(ClipOf("wave"), Say("wave"), false, Wrap::Once, 0, 0);
  EXPECT_EQ(Trace(30), (Texts{"arts!", "wave", "stand", "damage!", "wave!"}));

  // Also from a step that has ended before the sequence's start returns.
  _motion.PlaySequential({{ClipOf("blink"), 0, 0}, {ClipOf("never"), 0, 1}}, Say("step", flinch));
  EXPECT_EQ(Trace(30), (Texts{"step!", "flinch", "stand", "damage!"}));
}

TEST_F(MotionControllerTest, ALoopingStepHoldsUntilItIsReleased) {
  const std::vector<SequentialMotionHolder> wave{
      {ClipOf("raise"), 0, 0.5f}, {ClipOf("wave"), 0, 1, true}, {ClipOf("lower"), 0, 0.5f}};
  _motion.PlaySequential(wave, Say("step"));
  EXPECT_EQ(Trace(50), (Texts{"raise", "step!", "wave"}));
  _motion.SequentialLoopNext();
  // The lowering ends at 0.5 of its second, and the idle fades in over the other half.
  EXPECT_EQ(Trace(20), (Texts{"step!", "lower", "step!", "stand+lower", "stand"}));

  // The motions of another group release it, too.
  _motion.PlaySequential(wave, {});
  EXPECT_EQ(Trace(30), (Texts{"raise", "wave"}));
  _motion.Initialization(MotionGroupHolder(_motion.Group));
  EXPECT_EQ(Trace(20), (Texts{"lower", "stand+lower", "stand"}));

  // An early release lets it play once.
  _motion.PlaySequential(wave, {});
  _motion.SequentialLoopNext();
  // Half a second of raising and 0.9 of the wave, which then ends after its full second instead of
  // holding.
  EXPECT_EQ(Trace(14), (Texts{"raise", "wave"}));
  EXPECT_EQ(Trace(20), (Texts{"lower", "stand+lower", "stand"}));
  EXPECT_EQ(wave[1].Clip->Wrap(), engine::WrapMode::Once) << "other puppets share the clip";

  _motion.Group.Breakdown = {};
  _motion.PlaySequential({wave[0]}, {});
  EXPECT_EQ(Trace(20), (Texts{"raise", ""}));
}

TEST_F(MotionControllerTest, OneShotsFadeIntoEachOtherWhereThereAreTagsInTurn) {
  FacialMotionController facial;
  facial.Parent = engine::SceneObject::New("facial")->Transform();
  facial.Initialization(ClipOf("stand"));
  for (auto [motion, seen] :
       {std::pair<BodyMotionController*, Texts>(&_motion, {"nod+bow", "bow", "stand"}), {&facial, {"bow", "stand"}}}) {
    // Both clips have the opposite wrap of the one asked for here, which must win.
    motion->PlayOneShot(ClipOf("nod"), {}, false, Wrap::Loop, 0, 0);
    EXPECT_EQ(Trace(15, motion), Texts{"nod"});
    // The facial controller has a single one-shot tag, so there the bow replaces the nod with no
    // overlap.
    motion->PlayOneShot(ClipOf("bow", engine::WrapMode::Loop), {}, true, Wrap::Once, 0, 0.3f);
    EXPECT_EQ(Trace(30, motion), seen);
  }
  facial.PlayLoop(ClipOf("walk"), {}, false, 0);
  EXPECT_EQ(Trace(30, &facial), Texts{"walk"});
}

TEST_F(MotionControllerTest, SpeedPauseAndRestartReachWhatIsAttached) {
  Ref<AttachmentSet> wings = engine::SceneObject::New("wings", _motion.Parent->Transform())->Add<AttachmentSet>();
  wings->Kind = AttachmentSet::AttachmentKind::SwingAndAnimation;
  wings->AttachmentMotionGroup.Skill3 = ClipOf("flap");
  wings->PlayMotionGroupAnimation("skill4", false, 0);
  wings->PlayMotionGroupAnimation("skill3", true, 0.3f);
  engine::ClipPlayer& flapping = ProvideClipPlayer(*wings->SceneObject());

  _motion.ChangeSpeed(3);
  _motion.PlayArts({}, false, 0);
  EXPECT_EQ(Trace(4), (Texts{"strike", "stand"}));
  _motion.PlayArts({}, false, 0);
  _motion.PauseAnimation();
  EXPECT_EQ(Trace(30), Texts{"strike"});
  // The wings ran at speed 1 for the first 0.4 seconds, untouched by ChangeSpeed, and then stood
  // still with the body.
  EXPECT_NEAR(flapping.State("skill3")->Time(), 0.4f, 0.01f);
  _motion.RestartAnimation();
  // At speed 1 again the strike needs a full second; at 3 it would have ended within these 0.9.
  EXPECT_EQ(Trace(9), Texts{});
  EXPECT_TRUE(flapping.IsPlaying("skill3")) << "it holds its last pose";

  wings->PlaySyncMotionGroupAnimation("skill3", 0.25f, false, 0);
  Trace(5);
  // Half a second later the time is still the one that was given.
  EXPECT_EQ(flapping.State("skill3")->Time(), 0.25f);
}

TEST_F(MotionControllerTest, ATimelinePosesASequenceAtAnyTime) {
  const std::vector<SequentialMotionHolder> skill{{ClipOf("raise"), 0, 1}, {ClipOf("cast"), 0.6f, 2}};
  // In the second case 0.1 of the fade is left, so both clips show briefly; in the third the cast
  // is already held at its end and nothing changes.
  const std::tuple<float, const char*, float, Texts> cases[] = {
      {0.25f, "raise", 0.25f, {"raise"}}, {1.5f, "cast", 0.5f, {"raise+cast", "cast"}}, {7, "cast", 6, {}}};
  for (auto& [time, tag, timeInClip, seen] : cases) {
    _motion.PlaySequentialSyncMotion(skill, time);
    EXPECT_EQ(_motion.Animation().State(tag)->Time(), timeInClip);
    EXPECT_EQ(Trace(20), seen);
  }
}

}  // namespace

}  // namespace Corvane::Core3d
