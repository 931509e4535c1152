/*
 * Exercises battle speed, timers, lazy tasks and slow motion by stepping frames and reading what
 * the callbacks left in frameworkTrace. SecondsUntilDone turns frames into seconds at 60 a second,
 * so expected times depend on that rate. Game speed and engine time scale outlive a single call,
 * so cases set the one they need before they measure.
 */
#include "game/battle/direction/tracks/PlayableEventTrack.h"
#include "game/battle/flow/BattleLazyTask.h"
#include "game/battle/flow/BattleTimeScaleController.h"
#include "game/battle/flow/BattleUtility.h"
#include "game/data/SettingManager.h"
#include "game/framework/Common.h"
#include "game/framework/FrameworkTest.h"

namespace {

// Leaves its name and the speed cut to a whole number, so "a" told of 1 leaves "a1".
class SpeedEar : public CorvaneBehaviour {
  void NotifyChangeSpeed(float speed) override {
    frameworkTrace.push_back(SceneObject()->Name() + std::to_string(int(speed)));
  }
  FIELDS_ON(CorvaneBehaviour)
};
REGISTER(SpeedEar);

class BattleTimeTest : public FrameworkTest {
protected:
  static void Done() { frameworkTrace.push_back("done"); }
  // Real seconds; 10 when it never comes.
  static float SecondsUntilDone() {
    // Any entry ends the wait, so the trace must be empty on entry; Taken empties it again for the
    // next measurement.
    int frames = 0;
    for (; frames < 600 && frameworkTrace.empty(); frames++) Steps(1);
    Taken();
    return frames / 60.0f;
  }
  static engine::Ref<BattleTimeScaleController> TimeScale() {
    auto controller = Make<BattleTimeScaleController>("<BattleTimeScaleController/>");
    controller->Initialization();
    return controller;
  }
};

TEST_F(BattleTimeTest, TheSpeedIsToldOnceToEachWhoLivesAndAsked) {
  engine::Ref<CorvaneBehaviour> a = Make<SpeedEar>(R"(<SpeedEar name="a"/>)"),
                                b = Make<SpeedEar>(R"(<SpeedEar name="b"/>)");
  // 5 is held at 3. Both are registered as silent here, so even the immediate notice leaves no
  // trace.
  BattleUtility::SetGameSpeed(5,
                              {.NotifyList = {a, b}, .CallNotifyChangeSpeedMethod = false, .ImmediatelyNotify = true});
  EXPECT_EQ(b->Speed, 3);
  // The repeated "a" must not make a second entry, or the last expectation would see "a1" twice.
  BattleUtility::RegistGameSpeedNotify({a, a, b});
  BattleUtility::SetGameSpeed(2, {.Save = true});
  EXPECT_EQ(Taken(), Lines{});
  EXPECT_EQ(Common::Setting().SettingData.BattleSpeed, 2);
  EXPECT_FLOAT_EQ(BattleUtility::ParticleSimulateSpeed(), 1.2f);
  engine::DestroyNow(b->SceneObject());
  BattleUtility::SetGameSpeed(0.5f, {.ImmediatelyNotify = true});
  EXPECT_EQ(Taken(), Lines{"a1"});
}

TEST_F(BattleTimeTest, EachTimerKeepsItsOwnClock) {
  struct Case {
    decltype(&BattleUtility::DelayAction) Delay;
    bool IsGameSpeed;
    float TimeScale, Seconds;
  };
  BattleUtility::SetGameSpeed(3);
  // Three seconds at speed 3 take 1 real second. With a time scale of 0 the plain timer stands
  // still until the limit of 10, while the unscaled ones run on.
  for (Case test : {Case{BattleUtility::DelayAction, true, 1, 1},
                    {BattleUtility::DelayAction, false, 1, 3},
                    {BattleUtility::DelayAction, true, 0, 10},
                    {BattleUtility::UnscaledDelayAction, true, 0, 1},
                    {BattleUtility::UnscaledDelayAction, false, 0, 3}}) {
    engine::Subscriptions owner;
    engine::Time::SetScale(test.TimeScale);
    test.Delay(3, Done, owner, test.IsGameSpeed);
    EXPECT_NEAR(SecondsUntilDone(), test.Seconds, 0.06f);
    owner.Dispose();
  }
  engine::Time::SetScale(1);
  EXPECT_EQ(SecondsUntilDone(), 10) << "the one that stood still has ended with its owner";

  std::vector<float> left;
  BattleUtility::EveryAction(
      0.05f, [&](float time) { left.push_back(std::round(time * 100)); }, Done, engine::App::Owner(), false);
  SecondsUntilDone();
  // Fixed steps of 0.02 leave 0.03, 0.01 and then -0.01, which is reported as 0.
  EXPECT_EQ(left, (std::vector<float>{3, 1, 0}));
  BattleUtility::UnscaledDelayAction(0, Done, engine::App::Owner(), false);
  EXPECT_FLOAT_EQ(SecondsUntilDone(), 1 / 60.0f);
  // Halfway, the two inner points are (1, 2, 0) and (3, 2, 0), and their middle is (2, 2, 0).
  EXPECT_EQ(BattleUtility::GetBezier3DCurve({}, {4, 0, 0}, {2, 4, 0}, 0.5f), engine::Vec3(2, 2, 0));
}

TEST_F(BattleTimeTest, ALazyTaskTakesOneStepAFrameOrWaitsToBeTold) {
  BattleLazyTask task;
  auto start = [&](BattleLazyTask::TaskMode mode) {
    task.Initialization().SetMode(mode, 0).AddTaskList(
        {[] { frameworkTrace.push_back("a"); }, [] { frameworkTrace.push_back("b"); }});
    task.Start().Finish().First().Subscribe(engine::App::Owner(), Done);
  };
  start(BattleLazyTask::TaskMode::EveryUpdate);
  for (const char* step : {"a", "b", "done"}) {
    Steps(1);
    EXPECT_EQ(Taken(), Lines{step});
  }
  // The first step needs no NextTask; five frames pass each time to show that waiting alone does
  // not move it on.
  start(BattleLazyTask::TaskMode::Optional);
  for (const char* step : {"a", "b", "done"}) {
    Steps(5);
    EXPECT_EQ(Taken(), Lines{step});
    task.NextTask();
  }
  // The temporary dies at the end of this statement, before a frame has run.
  std::make_unique<BattleLazyTask>()->Initialization().AddTask(Done).Start();
  EXPECT_EQ(SecondsUntilDone(), 10) << "it ends with the task";
}

TEST_F(BattleTimeTest, APauseHoldsASlowMotionAndResumeGoesOnWithIt) {
  auto time = TimeScale();
  time->Play({.Duration = 0, .Completed = Done});
  Steps(30);
  EXPECT_NEAR(time->TimeScale(), 0.5f, 0.01f);
  time->Pause();
  // A second pause must not take the standing 0 for the scale to resume with.
  time->Pause();
  EXPECT_EQ(SecondsUntilDone(), 10);
  EXPECT_EQ(time->TimeScale(), 0);
  time->Resume();
  EXPECT_NEAR(time->TimeScale(), 0.5f, 0.01f);
  EXPECT_NEAR(SecondsUntilDone(), 0.5f, 0.05f);
  EXPECT_EQ(time->TimeScale(), 1);
  EXPECT_FALSE(time->IsPlaying.Value());

  BattleUtility::SetGameSpeed(3);
  // 115 frames are 1.92 seconds and 125 are 2.08, so the pause lasts two real seconds despite
  // speed 3.
  time->Pause(2);
  Steps(115);
  EXPECT_EQ(time->TimeScale(), 0);
  Steps(10);
  EXPECT_EQ(time->TimeScale(), 1);

  engine::Ref<engine::ClipAsset> clip = new PlayableEventClip();
  // Wanted scales are held within bounds: 3 gives 1 and 0.01 gives 0.1.
  for (auto [wanted, given] : {std::pair(3.0f, 1.0f), {0.01f, 0.1f}}) {
    time->ChangeTimeScale(wanted, clip);
    EXPECT_EQ(time->TimeScale(), given);
  }
  time->Pause();
  Steps(1);
  // Closing during a pause has to give the engine its scale back, or time would stand for whatever
  // runs next.
  time->Close();
  Steps(1);
  EXPECT_EQ(engine::Time::Scale(), 1);
}

}  // namespace
