/*
 * Steps the app by hand and compares what the stop watches and the ping-pong deliver. Each test
 * runs between its own start and shutdown of the app, and collects values in locals that the
 * callbacks fill.
 */
#include "game/core/ObservableUtility.h"

#include <gtest/gtest.h>

#include "engine/engine.h"
#include "game/battle/flow/BattleUtility.h"
#include "game/core/PingPongUtility.h"

namespace {

class ObservableUtilityTest : public testing::Test {
protected:
  void SetUp() override { engine::App::Start({.ManualClock = true}); }
  void TearDown() override { engine::App::Shutdown(); }
  engine::Component& Owner() { return engine::App::Owner(); }
  static void Steps(int count, float seconds) {
    for (int i = 0; i < count; i++) engine::App::Step(seconds);
  }
  static void ExpectValues(const std::vector<float>& values, const std::vector<float>& expected) {
    // The sizes must match before the loop, which indexes both lists. A failure leaves this
    // function only; the calling test goes on.
    ASSERT_EQ(values.size(), expected.size());
    for (size_t i = 0; i < values.size(); i++) EXPECT_NEAR(values[i], expected[i], 0.001f) << i;
  }
};

TEST_F(ObservableUtilityTest, StopWatchTellsTheTimeUntilItIsOver) {
  std::vector<float> values;
  int ends = 0;
  auto add = [&](float value) { values.push_back(value); };
  ObservableUtility::StopWatch(1).Subscribe(Owner(), add, {}, [&] { ends++; });
  // The total is 0.9 here, still within 1. The fourth step makes it 1.2 and ends the stream, and
  // the two after it change nothing.
  Steps(3, 0.3f);
  EXPECT_EQ(ends, 0);
  Steps(3, 0.3f);
  EXPECT_EQ(ends, 1);
  ExpectValues(values, {0.3f, 0.6f, 0.9f});

  values.clear();
  // The first total, 0.3, is already beyond 0, so the end comes without a value.
  ObservableUtility::StopWatch(0).Subscribe(Owner(), add, {}, [&] { ends++; });
  Steps(1, 0.3f);
  EXPECT_EQ(ends, 2);
  EXPECT_TRUE(values.empty());
}

TEST_F(ObservableUtilityTest, StopWatchesFollowTheirClock) {
  float scaled = 0, unscaled = 0, fixed = 0;
  engine::Time::SetScale(0.5f);
  Steps(1, 0.1f);
  ObservableUtility::StopWatch(9).Subscribe(Owner(), [&](float value) { scaled = value; });
  ObservableUtility::StopWatch(9, true).Subscribe(Owner(), [&](float value) { unscaled = value; });
  ObservableUtility::FixedTimeStopWatch(9).Subscribe(Owner(), [&](float value) { fixed = value; });
  // One second in all, of which the scaled clocks see half. Fixed steps come whole, so that total
  // gets a wider tolerance.
  Steps(10, 0.1f);
  EXPECT_NEAR(scaled, 0.5f, 0.001f);
  EXPECT_NEAR(unscaled, 1, 0.001f);
  EXPECT_NEAR(fixed, 0.5f, 0.021f);
}

TEST_F(ObservableUtilityTest, PingPongGoesThereRestsAndComesBack) {
  std::vector<float> values;
  std::string calls;
  PingPongUtility::PingPongParam param;
  param.Duration = 1;
  param.RestDuration = 0.5f;
  param.To = 10;
  param.BeginAction = {Owner(), [&] { calls += "b"; }};
  param.EveryAction = {Owner(), [&](float value) { values.push_back(value); }};
  param.ReturnAction = {Owner(), [&] { calls += "r"; }};
  param.CompleteAction = {Owner(), [&] { calls += "c"; }};
  PingPongUtility::PingPong(Owner(), param, true);
  // BeginAction runs within the call, before any tick.
  EXPECT_EQ(calls, "b");
  // Each step moves the value by 2.5. Four reach 10 and turn round, two use up the rest of 0.5,
  // and four lead back to 0.
  Steps(10, 0.25f);
  EXPECT_EQ(calls, "br");
  // The tenth step delivered the last value; the stream notices that the run is done at the next
  // tick.
  Steps(1, 0.25f);
  EXPECT_EQ(calls, "brc");
  ExpectValues(values, {2.5f, 5, 7.5f, 10, 10, 10, 7.5f, 5, 2.5f, 0});
}

TEST_F(ObservableUtilityTest, PingPongKeepsTheGameSpeedOfItsStart) {
  std::vector<float> values;
  engine::Subscriptions subscriptions;
  PingPongUtility::PingPongParam param;
  param.Duration = 1;
  param.To = 10;
  param.EveryAction = {Owner(), [&](float value) { values.push_back(value); }};
  param.EnableGameSpeed = true;
  param.Disposable = &subscriptions;
  BattleUtility::SetGameSpeed(2);
  PingPongUtility::PingPong(Owner(), param, true);
  // The run took its speed of 2 when it was created, so this change does not reach it.
  BattleUtility::SetGameSpeed(99);
  EXPECT_EQ(BattleUtility::GameSpeed(), 3);
  // At double speed a step counts as 0.5 seconds, so two steps cover the way there.
  Steps(2, 0.25f);
  ExpectValues(values, {5, 10});
  // The run was added to these subscriptions, so disposing of them stops it halfway and no further
  // value arrives.
  subscriptions.Dispose();
  Steps(2, 0.25f);
  EXPECT_EQ(values.size(), 2u);
}

TEST_F(ObservableUtilityTest, PingPongWithoutADuration) {
  std::vector<float> values;
  int returns = 0;
  PingPongUtility::PingPongParam param;
  param.To = 10;
  param.EveryAction = {Owner(), [&](float value) { values.push_back(value); }};
  param.ReturnAction = {Owner(), [&] { returns++; }};
  PingPongUtility::PingPong(Owner(), param, true);
  // With no way to go, the first tick turns round and the second is done; each delivers one value.
  // The third ends the stream, and the fourth finds nothing to do.
  Steps(4, 0.25f);
  EXPECT_EQ(returns, 1);
  ExpectValues(values, {0, 0});
}

}  // namespace
