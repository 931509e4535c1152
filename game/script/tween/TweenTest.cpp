/*
 * Plays tweens against a clock moved by hand and compares the values they tell and the events they
 * raise. Step moves the engine's time and then the factory's ticker; Into stores the latest value
 * in a local variable; Watch writes events into one trace, which Taken reads and empties. Single
 * tweens come first, then compositions and chains, the updaters, the clock's settings and
 * listeners that interfere during a tick. A test that provokes a log line has to clear it, as
 * TearDown expects an empty log.
 */
#include "game/script/tween/Tween.h"

#include <gtest/gtest.h>

#include "engine/app/App.h"
#include "engine/app/Time.h"
#include "engine/files/Log.h"
#include "engine/math/Color.h"
#include "engine/testing/ExpectedErrors.h"
#include "game/script/tween/RectOffset.h"

namespace {

using ScriptEngine::TweenEvent;
using ScriptEngine::TweenPtr;
using Trace = std::vector<std::string>;
using Factory = ScriptEngine::Tween;

class TweenTest : public testing::Test {
protected:
  void SetUp() override {
    engine::App::Start({.ManualClock = true});
    engine::Log::ClearLines();
  }
  void TearDown() override {
    // The factory goes first, while the engine still runs, since its tweens may hold callbacks
    // owned by the app.
    tween.reset();
    EXPECT_TRUE(engine::Log::Lines().empty());
    engine::App::Shutdown();
  }

  void Step(float seconds) {
    // The ticker reads the engine's delta, so that has to be new before it ticks.
    engine::App::Step(seconds);
    tween->Ticker().Tick();
  }
  TweenPtr Watch(const TweenPtr& watched, const std::string& name = "") {
    auto note = [=, this](const char* event) {
      return engine::Callback(engine::App::Owner(), [=, this] { trace.push_back(name + event); });
    };
    return watched->OnPlay(note("play"))->OnStop(note("stop"))->OnStart(note("start"))->OnComplete(note("complete"));
  }
  // Keeps a reference, so the variable has to outlive the last tick of the tween.
  ScriptEngine::Tween::ValueCallback<float> Into(float& value) {
    return {engine::App::Owner(), [&value](float now) { value = now; }};
  }
  Trace Taken() { return std::exchange(trace, {}); }

  std::unique_ptr<ScriptEngine::Tween> tween = std::make_unique<ScriptEngine::Tween>();
  Trace trace;
};

TEST_F(TweenTest, GoesOnWhereItWasStopped) {
  float value = -1;
  TweenPtr move = Watch(tween->To(10.0f, 20.0f, 2, Into(value)))->Play();
  // Playing tells no value yet; the first tick does, and raises start with it.
  EXPECT_EQ(value, -1);
  Step(0.5f);
  EXPECT_FLOAT_EQ(value, 12.5f);
  EXPECT_EQ(Taken(), (Trace{"play", "start"}));
  move->Stop()->Stop();
  Step(1);
  move->Play()->Play();
  // The second spent stopped does not count, and a doubled Stop or Play raises one event.
  EXPECT_FLOAT_EQ(value, 12.5f);
  Step(1.499995f);  // a hundred-thousandth of a second is no rest
  EXPECT_EQ(value, 20);
  Step(1);
  EXPECT_EQ(Taken(), (Trace{"stop", "play", "stop", "complete"}));
  move->Play();
  Step(1);
  EXPECT_TRUE(move->IsPlaying());
  EXPECT_EQ(Taken(), Trace{"play"});
  move->GotoAndPlay(1);
  // Told at once, without a tick: 10 + 10 * 1 / 2 = 15.
  EXPECT_EQ(value, 15);
  move->GotoAndStop(2);
  EXPECT_EQ(value, 20);
  EXPECT_EQ(Taken(), (Trace{"stop", "complete"}));
}

TEST_F(TweenTest, WithoutDurationItEndsInsideThePlay) {
  float value = 0;
  Watch(tween->Tick(0, Into(value)))->Play();
  EXPECT_EQ(value, 1);
  EXPECT_EQ(Taken(), (Trace{"play", "start", "stop", "complete"}));
}

TEST_F(TweenTest, ALoopBeginsAnewInTheFrameOfItsEnd) {
  float value = 0;
  TweenPtr loop = Watch(tween->Tick(1, Into(value)))->Loop()->Play();
  // The second step overruns the end by 0.5 s, and that rest is dropped: the third shows 0.75, not
  // the 0.25 that 2.25 s would give.
  for (float expected : {0.75f, 1.0f, 0.75f, 1.0f}) {
    Step(0.75f);
    EXPECT_FLOAT_EQ(value, expected);
    EXPECT_FALSE(loop->IsCompleted());
  }
  EXPECT_EQ(Taken(), (Trace{"play", "start", "complete", "start", "complete"}));
  tween->StopAll();
  EXPECT_EQ(Taken(), Trace{"stop"});
}

// Some curves pass 0 and 1 on their way or come to them from beyond.
TEST_F(TweenTest, EveryCurveStartsAndCompletesOnce) {
  for (const char* name : {"BackIn", "BackOut", "BackInOut", "ElasticIn", "ElasticOut", "ElasticInOut", "BounceOut"}) {
    float value = 0;
    Watch(tween->Tick(1, Into(value)))->Ease(name)->Play();
    for (int i = 0; i < 70; i++) Step(1 / 60.0f);
    EXPECT_EQ(value, 1) << name;
    EXPECT_EQ(Taken(), (Trace{"play", "start", "stop", "complete"})) << name;
  }
}

struct Composition {
  const char* Name;
  std::function<TweenPtr(Factory&, TweenPtr, TweenPtr)> Make;
  // The number of values in First also fixes the length: the whole has to be playing before each
  // of them and at rest after the last.
  std::vector<float> First, Second;  // values after each half second
  Trace Events;                      // of the first
};

TEST_F(TweenTest, Compositions) {
  for (const Composition& composition :
       {Composition{"one after another",
                    [](Factory&tween, TweenPtr a, TweenPtr b) {
                      return tween.Serial({a, b});
                    },
                    {0.5f, 1, 1, 1},
                    {0, 0, 0.5f, 1},
                    {"start", "complete"}},
        {"together",
         [](Factory&tween, TweenPtr a, TweenPtr b) {
           // The delay makes the first 1.5 s long, so the second rests at its end for the last
           // half second.
           return tween.Parallel({a->Delay(0.5f), b});
         },
         {0, 0.5f, 1},
         {0.5f, 1, 1},
         {"start", "complete"}},
        {"later", [](auto&, auto a, auto) { return a->Delay(0.5f, 0.5f); }, {0, 0.5f, 1, 1}, {}, {"start", "complete"}},
        {"no time before the start",
         [](auto&, auto a, auto) { return a->Delay(-1, -1); },
         {0.5f, 1},
         {},
         {"start", "complete"}},
        {"again",
         [](auto&, auto a, auto) { return a->Repeat(2); },
         {0.5f, 1, 0.5f, 1},
         {},
         {"start", "complete", "complete"}},
        {"at least once", [](auto&, auto a, auto) { return a->Repeat(-3); }, {0.5f, 1}, {}, {"start", "complete"}},
        {"backwards", [](auto&, auto a, auto) { return a->Reverse(); }, {0.5f, 0}, {}, {"start"}},
        {"there and back",
         [](auto&, auto a, auto) { return a->Yoyo(); },
         {0.5f, 1, 0.5f, 0},
         {},
         {"start", "complete"}},
        {"a row backwards",
         [](Factory&tween, TweenPtr a, TweenPtr b) {
           // The first step sends the row forwards to 1.5 s, which completes the first tween and
           // brings the second to its half; from there the row goes back.
           return tween.Serial({a, b})->Reverse();
         },
         {1, 1, 0.5f, 0},
         {0.5f, 0, 0, 0},
         {"start", "complete"}}}) {
    float first = 0, second = 0;
    // The first inner tween is watched, not the whole. It is never played itself, so no play or
    // stop shows among its events.
    TweenPtr whole = composition.Make(*tween, Watch(tween->Tick(1, Into(first))), tween->Tick(1, Into(second)))->Play();
    for (size_t i = 0; i < composition.First.size(); i++) {
      EXPECT_TRUE(whole->IsPlaying()) << composition.Name;
      Step(0.5f);
      EXPECT_FLOAT_EQ(first, composition.First[i]) << composition.Name << i;
      if (!composition.Second.empty()) {
        EXPECT_FLOAT_EQ(second, composition.Second[i]) << composition.Name << i;
      }
    }
    EXPECT_FALSE(whole->IsPlaying()) << composition.Name;
    EXPECT_EQ(Taken(), composition.Events) << composition.Name;
  }
}

TEST_F(TweenTest, AStepOverAllEndsEachInOrder) {
  auto part = [this](const char* name) { return Watch(tween->Wait(0.1f), name); };
  // The row takes 0.3 s, so one step of a second passes over the three; each has to complete
  // before the next starts.
  TweenPtr row = tween->Serial({part("a "), part("b "), part("c ")})->Play();
  Step(1);
  EXPECT_EQ(Taken(), (Trace{"a start", "a complete", "b start", "b complete", "c start", "c complete"}));
}

TEST_F(TweenTest, AChainAddsUpItsSteps) {
  engine::Vec2 place;
  auto chain = tween->Chain<engine::Vec2>({10, 10}, {engine::App::Owner(), [&](engine::Vec2 now) { place = now; }})
                   ->By({0, -8}, 0.25f)
                   ->By({4, 8}, 0.25f, Easing::QuadIn, 0, 0.5f);
  // 0.25 + 0.25, and the 0.5 s of rest after the second move.
  EXPECT_FLOAT_EQ(chain->Duration(), 1);
  chain->Play();
  // The third value is half way through the second move: QuadIn gives 0.25, so {10, 2} + 0.25 *
  // {4, 8} = {11, 4}.
  for (engine::Vec2 expected : {engine::Vec2{10, 6}, {10, 2}, {11, 4}, {14, 10}, {14, 10}}) {
    Step(0.125f);
    EXPECT_EQ(place, expected);
  }
}

TEST_F(TweenTest, ValuesGoTheirOwnWay) {
  auto at = []<class T>(T from, T to, float position) {
    return ScriptEngine::ValueUpdater<T>::GetUpdater().Update(from, to, position);
  };
  EXPECT_EQ(at(0, 3, 0.999f), 2);
  // Integers round down: -1.5 to -2 here, as 2.997 to 2 above.
  EXPECT_EQ(at(0, -3, 0.5f), -2);
  EXPECT_EQ(at(int64_t{0}, int64_t{-3}, 0.5f), -2);
  EXPECT_EQ(at(engine::Rect(0, 0, 2, 4), engine::Rect(2, 4, 0, 0), 0.5f), engine::Rect(1, 2, 1, 2));
  using Offset = ScriptEngine::RectOffset;
  // Here halves go to the even neighbour: 2.5 to 2, 3.5 to 4 and -1.5 to -2.
  EXPECT_EQ(at(Offset{2, 3, 0, 0}, Offset{3, 4, 0, -3}, 0.5f), (Offset{2, 4, 0, -2}));
  EXPECT_EQ(at(engine::Color(0, 0, 0), engine::Color(1, 0, 0), 1.5f), engine::Color(1.5f, 0, 0));
  engine::Quat end = engine::Quat::FromEuler(0, 90, 0);
  EXPECT_EQ(at(engine::Quat(), end, 1.5f), at(engine::Quat(), end, 1));
}

TEST_F(TweenTest, AnUnknownTypeJumpsAtTheEnd) {
  engine::ExpectError("ValueUpdater is not registered");
  std::string text;
  tween->To<std::string>("a", "b", 1, {engine::App::Owner(), [&](const std::string& now) { text = now; }})->Play();
  ASSERT_EQ(engine::Log::Lines().size(), 1);
  EXPECT_NE(engine::Log::Lines()[0].find("ValueUpdater is not registered: "), std::string::npos);
  engine::Log::ClearLines();
  Step(0.5f);
  EXPECT_EQ(text, "a");
  Step(0.5f);
  EXPECT_EQ(text, "b");
}

TEST_F(TweenTest, TheTickerHasItsOwnPace) {
  float value = 0;
  tween->Tick(4, Into(value))->Play();
  tween->Ticker().TimeScale = 3;
  Step(1);
  EXPECT_FLOAT_EQ(value, 0.75f);
  tween->Ticker().TimeScale = 1;
  engine::Time::SetScale(0);
  Step(1);
  EXPECT_FLOAT_EQ(value, 0.75f);
  tween->Ticker().UseUnscaledTime = true;
  Step(0.5f);
  // Scaled time stands still, so the 0.5 s come from the unscaled delta: 0.75 + 0.5 / 4.
  EXPECT_FLOAT_EQ(value, 0.875f);
  engine::Time::SetScale(1);
}

TEST_F(TweenTest, ListenersMayChangeWhatPlays) {
  float value = 0;
  engine::Component& owner = engine::App::Owner();
  TweenPtr next = tween->Tick(1, Into(value));
  tween->Wait(0.5f)->OnComplete({owner, [&] { next->Play(); }})->Play();
  Step(0.5f);
  // Registered at the end of the list during the pass, next is still reached in it, but at the
  // same clock reading, so it has not moved.
  EXPECT_EQ(value, 0);
  Step(0.5f);
  EXPECT_FLOAT_EQ(value, 0.5f);
  Watch(tween->Wait(2), "other ")->Play();
  tween->Wait(0.25f)->OnComplete({owner, [&] { tween->StopAll(); }})->Play();
  Step(0.25f);
  Step(1);
  // next had its 0.25 s before the tween played last stopped them all; the full second after that
  // moves nothing.
  EXPECT_FLOAT_EQ(value, 0.75f);
  EXPECT_EQ(Taken(), (Trace{"other play", "other start", "other stop"}));

  int told = 0;
  auto listener = next->AddEventLister(TweenEvent::Stop, {owner, [&] { told++; }});
  next->OnStop({owner, [&] { next->RemoveEventLister(TweenEvent::Stop, listener); }});
  // The first stop is counted and then takes the counting listener out, so the second finds it
  // gone.
  for (int i = 0; i < 2; i++) next->Play()->Stop();
  EXPECT_EQ(told, 1);
}

}  // namespace
