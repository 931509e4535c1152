/*
 * Tests how clips are played, faded and queued, and the order of a state machine's calls, on a
 * clock that is stepped by hand. SetUp puts a listener and a player with three clips of one second
 * on one object. The clips move x in a straight line, so an expected x follows from the time and
 * weight of what is shown, while Said keeps the events in the order of their calls. The last test
 * plays no clip and follows the calls through the trace string.
 */
#include <gtest/gtest.h>

#include "engine/animation/ClipPlayer.h"
#include "engine/animation/StateMachine.h"
#include "engine/engine.h"
#include "engine/layout/LayoutFile.h"

using namespace engine;

namespace {

class Listener : public Component {
public:
  std::string Said;
  void Ring() { Said += "ring "; }
  void Tell(const std::string& text) { Said += text + " "; }
  FIELDS(METHOD(Ring), METHOD(Tell))
};

class AnimationTest : public testing::Test {
protected:
  void SetUp() override {
    App::Start({.ManualClock = true, .Seed = 1});
    auto object = SceneObject::New("box");
    listener = object->Add<Listener>();
    player = object->Add<ClipPlayer>();
    player->AddClip(Slide(WrapMode::Once, 0, 10), "once");
    player->AddClip(Slide(WrapMode::Loop, 0, 10), "loop");
    player->AddClip(Slide(WrapMode::ClampForever, 20, 30), "clamp");
  }
  void TearDown() override { App::Shutdown(); }
  static Ref<Clip> Slide(WrapMode wrap, float from, float to) {
    Ref<Clip> clip = new Clip();
    clip->SetLength(1);
    clip->SetWrap(wrap);
    clip->AddTrack({"", "LocalPosition.x", Curve::Linear(0, from, 1, to), {}});
    clip->AddEvent({1, "Ring", ""});
    // Added after the later event, yet called first, because AddEvent sorts by time.
    clip->AddEvent({0.5f, "Tell", "half"});
    return clip;
  }
  float X() const { return player->Transform()->LocalPosition().x; }
  Ref<ClipPlayer> player;
  Ref<Listener> listener;
};

TEST_F(AnimationTest, AOneShotClipEndsInItsLastPoseAndReadsZero) {
  player->Play("once");
  EXPECT_TRUE(player->IsPlaying("once"));
  App::Step(0.25f);
  EXPECT_FLOAT_EQ(X(), 2.5f);
  App::Step(0.5f);
  // 0.75 + 0.5 passes the end, so the pose is held at time 1, Ring is called, and only then is the
  // time rewound to 0.
  App::Step(0.5f);
  EXPECT_FLOAT_EQ(X(), 10);
  EXPECT_EQ(player->State("once")->Time(), 0);
  EXPECT_FALSE(player->IsPlaying());
  EXPECT_EQ(listener->Said, "half ring ");
}

TEST_F(AnimationTest, ATimeAboveZeroIsSeenBeforeTheEnd) {
  player->Play("once");
  // A fresh one-shot clip that would end in its first step goes half of the way that is left, here
  // to 0.5. The next step ends it.
  App::Step(5);
  EXPECT_GT(player->State("once")->Time(), 0);
  App::Step(5);
  EXPECT_EQ(player->State("once")->Time(), 0);
  player->State("once")->SetTime(1);  // backwards
  player->State("once")->SetSpeed(-1);
  player->Play("once");
  App::Step(0.25f);
  EXPECT_FLOAT_EQ(X(), 7.5f);
  App::Step(5);
  EXPECT_FLOAT_EQ(X(), 0);
  EXPECT_FALSE(player->IsPlaying());
}

TEST_F(AnimationTest, CrossFadesBlendAndDoNotRestart) {
  player->Play("loop");
  App::Step(0.5f);
  player->CrossFade("clamp", 1);
  // The loop is now at 0.75 with weight 0.75, the clamped clip at 0.25 with weight 0.25.
  App::Step(0.25f);
  EXPECT_NEAR(X(), 0.75f * 7.5f + 0.25f * 22.5f, 1e-4f);
  player->CrossFade("clamp", 1);
  App::Step(0.25f);
  EXPECT_FLOAT_EQ(player->State("clamp")->Time(), 0.5f);
  App::Step(0.5f);
  App::Step(1);
  EXPECT_FALSE(player->IsPlaying("loop"));
  EXPECT_TRUE(player->IsPlaying("clamp"));
  EXPECT_FLOAT_EQ(X(), 30);
}

TEST_F(AnimationTest, WhatFadesOutEndsThoughItWasOvertakenOrGotANewClip) {
  player->Play("once");
  App::Step(0.1f);
  player->CrossFade("loop", 0.5f);
  // The loop has had no step since its fade began, so its weight is still 0 and it is stopped at
  // once.
  player->CrossFade("clamp", 0.5f);
  App::Step(0.25f);
  EXPECT_FALSE(player->IsPlaying("loop"));
  player->AddClip(Slide(WrapMode::Loop, 0, 0), "once");
  // The new clip took over weight 0.5 and a fade of -2 a second, so it pulls towards 0 with weight
  // 0.25. The clamped one is at 0.375, which gives 23.75.
  App::Step(0.125f);
  EXPECT_NEAR(X(), 0.75f * 23.75f, 1e-4f);
  App::Step(0.25f);
  EXPECT_FALSE(player->IsPlaying("once"));
}

TEST_F(AnimationTest, AQueuedFadeWaitsForWhatPlays) {
  player->Play("once");
  player->QueueCrossFade("loop", 0);
  App::Step(0.5f);
  EXPECT_FALSE(player->IsPlaying("loop"));
  App::Step(0.6f);
  EXPECT_TRUE(player->IsPlaying("loop"));
}

TEST_F(AnimationTest, AFadeFromAClipThatHasEndedBeginsInItsLastPose) {
  player->Play("once");
  player->QueueCrossFade("clamp", 1);
  App::Step(0.5f);
  App::Step(0.6f);
  EXPECT_FLOAT_EQ(X(), 10);
  App::Step(0.25f);
  EXPECT_NEAR(X(), 0.75f * 10 + 0.25f * 22.5f, 1e-4f);

  // Also when it ends while it fades out, though its tag has got another clip.
  player->Play("once");
  App::Step(0.75f);
  player->CrossFade("loop", 1);
  App::Step(0.25f);
  App::Step(0.25f);
  // The old clip ended two steps ago and fades on as a copy in the pose 10, so a new clip under
  // its tag does not change what is blended.
  player->AddClip(Slide(WrapMode::Once, 50, 60), "once");
  App::Step(0.25f);
  EXPECT_NEAR(X(), 0.25f * 10 + 0.75f * 7.5f, 1e-4f);
  App::Step(0.25f);
  App::Step(0.25f);
  EXPECT_FLOAT_EQ(X(), 2.5f);
}

TEST_F(AnimationTest, ASpeedOfZeroPosesByHand) {
  player->State("loop")->SetSpeed(0);
  player->Play("loop");
  player->State("loop")->SetTime(0.3f);
  App::Step(1);
  EXPECT_FLOAT_EQ(X(), 3);
}

std::string trace;
class Room : public StateBehaviour {
public:
  Link _next;
  bool _goesOn = false;
  void OnStateAwake() override { trace += "awake "; }
  void OnStateBegin() override {
    // Asked for while this state is still beginning. The trace expected below has it announced and
    // ended before the next one begins.
    if (_goesOn) Machine()->Go(_next);
    trace += "begin-" + SceneObject()->Name() + " ";
  }
  void OnStateEnd() override { trace += "end-" + SceneObject()->Name() + " "; }
  FIELDS(_next, _goesOn)
};
REGISTER(Room);

TEST_F(AnimationTest, StatesFollowEachOtherWithoutNesting) {
  trace.clear();
  detail::ParseLayout("machine", R"(<StateMachine>
  <State name="a"><Room here="1" _next="b" _goesOn="true"/></State>
  <State name="b"><Room here="1"/></State>
</StateMachine>)");
  Ref<StateMachine> machine = Clone(Resources::Load<StateMachine>("machine"));
  machine->Changed().Subscribe(*machine, [](const std::string& name) { trace += "changed-" + name + " "; });
  EXPECT_EQ(trace, "");
  App::Step();
  EXPECT_EQ(trace, "awake begin-a changed-a end-a awake begin-b changed-b ");
  trace.clear();
  // State b sets no _next, so this call, like the one with nullptr, leaves the machine where it
  // is.
  machine->Go(machine->Current()->Behaviour<Room>()->_next);
  machine->Go(nullptr);
  EXPECT_EQ(trace, "");
  // Going to the current state ends it and begins it again, but does not awake it a second time.
  machine->Go(machine->Find("b"));
  EXPECT_EQ(trace, "end-b begin-b changed-b ");
}

}  // namespace
