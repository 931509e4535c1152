/*
 * Drives streams, subjects, reactive values, routines and callbacks through a manually stepped app
 * and compares the text they produce. Handlers and routines append to the log of an actor
 * component, and each check takes that log and empties it, so an expectation covers just what was
 * said since the previous one. Order within the text is therefore part of what is tested. Time
 * moves when a test steps it, 0.05 seconds a frame, so waits are counted in whole frames.
 */
#include <gtest/gtest.h>

#include "engine/engine.h"
#include "engine/testing/ExpectedErrors.h"

using namespace engine;

namespace {

class Actor : public Component {
public:
  std::string Said;
  void Say(const std::string& text) { Said += text; }

  Routine Count(int steps) {
    for (int i = 0; i < steps; i++) {
      Say(std::to_string(i));
      co_await NextFrame();
    }
    Say("end");
  }
  Routine Outer() {
    Say("<");
    co_await Count(2);
    Say(">");
  }
  // Count(0) skips its loop and finishes without suspending, so the one-second wait follows an
  // inner routine that was over before it could be awaited.
  Routine SleepAfterNothing() {
    co_await Count(0);
    co_await Seconds(1);
    Say("woke");
  }
  Routine Failing() {
    co_await NextFrame();
    throw std::runtime_error("broken");
  }
  Routine Catching() {
    try {
      co_await Failing();
    } catch (const std::runtime_error& e) {
      Say(e.what());
    }
  }
  Routine WaitFor(Stream<std::string> stream) {
    std::optional<std::string> value = co_await stream;
    Say(value.value_or("none"));
  }
  // The parameter and the copy inside the first lambda both own the shared number, so its count
  // falls back to the caller's one only when the whole routine frame is destroyed. The text is
  // never empty, so the wait cannot complete and the last line is not reached.
  Routine Held(std::shared_ptr<int> kept) {
    std::string text = "a text that is too long to lie in the string itself";
    auto never = [text, kept] { return text.empty(); };
    auto cleanUp = [this] { Say("cleaned"); };
    co_await Until(never, cleanUp);
    Say("never");
  }
  Routine Clocks() {
    co_await Seconds(0.1f);
    Say("a");
    co_await UnscaledSeconds(0.1f);
    Say("b");
    co_await EndOfFrame();
    Say("c");
  }
};

class StreamTest : public testing::Test {
protected:
  void SetUp() override {
    App::Start({.ManualClock = true, .Seed = 1});
    actor = SceneObject::New("actor")->Add<Actor>();
  }
  void TearDown() override { App::Shutdown(); }
  // Two steps make 0.1 seconds, the wait that several tests use.
  void Steps(int count) {
    for (int i = 0; i < count; i++) App::Step(0.05f);
  }
  std::string Taken() { return std::exchange(actor->Said, {}); }
  Ref<Actor> actor;
};

TEST_F(StreamTest, AWaitHoldsAfterARoutineThatEndedInsideItsCall) {
  // 19 steps are 0.95 seconds, just short of the wait; two more make 1.05, which leaves room for
  // rounding at exactly 1.
  Start(*actor, actor->SleepAfterNothing());
  Steps(19);
  EXPECT_EQ(Taken(), "end");
  Steps(2);
  EXPECT_EQ(Taken(), "woke");
}

TEST_F(StreamTest, DeliveryUsesASnapshot) {
  Subject<int> subject;
  Subscription second;
  subject.Subscribe(*actor, [&](int v) {
    actor->Say("a" + std::to_string(v));
    // The second handler is removed while value 1 is being delivered and must miss it, so no "b"
    // appears. Value 2 disposes the same subscription again, which must do no harm.
    second.Dispose();
    // Added during the delivery of 1, this handler first hears 2.
    if (v == 1) subject.Subscribe(*actor, [&](int w) { actor->Say("new" + std::to_string(w)); });
  });
  second = subject.Subscribe(*actor, [&](int) { actor->Say("b"); });
  subject.Next(1);
  EXPECT_EQ(Taken(), "a1");
  subject.Next(2);
  EXPECT_EQ(Taken(), "a2new2");
  subject.End();
  subject.Next(3);
  subject.Subscribe(
      *actor, [&](int) {}, {}, [&] { actor->Say("over"); });
  EXPECT_EQ(Taken(), "over");
}

TEST_F(StreamTest, SubscriptionsEndWithTheirOwner) {
  Subject<> subject;
  auto owner = SceneObject::New("owner");
  Actor& other = owner->Add<Actor>();
  int finished = 0;
  subject.AsStream().Finally([&] { finished++; }).Subscribe(other, [&] { actor->Say("x"); });
  // Deactivation must not end the subscription, so the next value still arrives; only the removal
  // below does.
  owner->SetActive(false);
  subject.Next();
  EXPECT_EQ(Taken(), "x");
  Destroy(owner);
  Steps(1);
  subject.Next();
  EXPECT_EQ(Taken(), "");
  EXPECT_EQ(finished, 1);
  EXPECT_FALSE(subject.HasSubscribers());
}

TEST_F(StreamTest, ADroppedSourceFreesWhatItsHandlersHold) {
  auto held = std::make_shared<int>(1);
  // Declared outside the block because the Finally action writes to it while the subject is being
  // destroyed.
  int finished = 0;
  {
    Subject<> subject;
    subject.AsStream().Finally([&] { finished++; }).Subscribe(*actor, [held] {});
    EXPECT_EQ(held.use_count(), 2);
  }
  EXPECT_EQ(held.use_count(), 1);
  EXPECT_EQ(finished, 1);
}

TEST_F(StreamTest, ReactiveValuesTellTheNewestValueOnly) {
  Rx<int> value(1);
  // Setting 3 while 2 is being told starts a nested round that brings 3 to all three handlers. The
  // outer round must then stop, so b and c never hear the outdated 2: "a2a3b3c3".
  value.Subscribe(*actor, [&](int v) {
    actor->Say("a" + std::to_string(v));
    if (v == 2) value.Set(3);
  });
  value.Subscribe(*actor, [&](int v) { actor->Say("b" + std::to_string(v)); });
  // Changes leaves out the present value, so "c1" is missing from the first check.
  value.Changes().Subscribe(*actor, [&](int v) { actor->Say("c" + std::to_string(v)); });
  EXPECT_EQ(Taken(), "a1b1");
  value.Set(1);
  EXPECT_EQ(Taken(), "");
  value.Set(2);
  EXPECT_EQ(Taken(), "a2a3b3c3");
  value.SetForced(3);
  EXPECT_EQ(Taken(), "a3b3c3");
}

TEST_F(StreamTest, AWatchedValueSpeaksOnlyWhenItHasChanged) {
  Vec2 size(3, 4);
  WhenChanged([&] { return size; }).Subscribe(*actor, [&](Vec2 now) { actor->Say(std::to_string(int(now.x))); });
  Steps(3);
  EXPECT_EQ(Taken(), "3");
  size.x = 5;
  Steps(3);
  EXPECT_EQ(Taken(), "5");
}

TEST_F(StreamTest, ErrorsPassThroughAndAreLoggedOnce) {
  engine::ExpectError("Actor of actor");
  Subject<int> subject;
  // Value 2 throws in Select and Catch continues with 99. The source is left behind at that point,
  // so the final 1 adds nothing to "199".
  subject.AsStream()
      .Select([](int v) { return v > 1 ? throw std::runtime_error("too much") : v; })
      .Catch<std::runtime_error>([](const std::runtime_error&) { return Just(99); })
      .Subscribe(*actor, [&](int v) { actor->Say(std::to_string(v)); });
  Log::ClearLines();
  // Two log lines are expected: the handler's own throw at the first 1, which leaves the
  // subscription alive, and the "oh" at 2, which ends it. The last 1 therefore logs nothing.
  subject.AsStream().Select([](int v) { return v > 1 ? throw std::runtime_error("oh") : v; }).Subscribe(*actor, [&] {
    throw std::runtime_error("in a handler");
  });
  subject.Next(1);
  subject.Next(2);
  subject.Next(1);
  EXPECT_EQ(Taken(), "199");
  EXPECT_EQ(Log::Lines().size(), 2u);
}

TEST_F(StreamTest, OperatorsOnAClock) {
  Subject<int> subject;
  // The inner lambda copies the name, since the parameter is gone by the time a handler runs.
  auto say = [&](const char* name) { return [=, this](int v) { actor->Say(name + std::to_string(v)); }; };
  subject.AsStream().ThrottleFirst(100).Subscribe(*actor, say("t"));
  subject.AsStream().Debounce(100).Subscribe(*actor, say("d"));
  subject.AsStream().Delay(0.1f).Subscribe(*actor, say("l"));
  // The throttle passes 1 and drops 2. Debounce cancels its wait for 1 and starts another for 2,
  // which falls between the two delays, hence "l1d2l2" after 0.1 seconds.
  subject.Next(1);
  subject.Next(2);
  EXPECT_EQ(Taken(), "t1");
  Steps(2);
  EXPECT_EQ(Taken(), "l1d2l2");  // in the order in which the waits began
  subject.Next(3);
  EXPECT_EQ(Taken(), "t3");
}

TEST_F(StreamTest, FrameStreamsBeginInTheNextFrame) {
  NextFrame().Subscribe(*actor, [&] {
    actor->Say("n");
    // Subscribed during the first step, this one has to wait for the second, so "m" comes with the
    // later batch.
    NextFrame().Subscribe(*actor, [&] { actor->Say("m"); });
  });
  AfterFrames(2).Subscribe(*actor, [&] { actor->Say("2"); });
  Timer(0).Subscribe(*actor, [&] { actor->Say("0"); });
  Interval(0.1f).Take(2).Subscribe(*actor, [&](int64_t i) { actor->Say("i" + std::to_string(i)); });
  EXPECT_EQ(Taken(), "");
  Steps(1);
  EXPECT_EQ(Taken(), "n0");
  Steps(1);
  EXPECT_EQ(Taken(), "2i0m");
  // These steps run to 0.3 seconds, where a third tick would fall; Take(2) has ended the interval
  // after "i1".
  Steps(4);
  EXPECT_EQ(Taken(), "i1");
  // With a scale of 0 the game clock stands still while the unscaled one goes on with each step.
  Time::SetScale(0);
  Timer(0.05f).Subscribe(*actor, [&] { actor->Say("game"); });
  Timer(0.05f, Clock::Unscaled).Subscribe(*actor, [&] { actor->Say("real"); });
  Steps(3);
  EXPECT_EQ(Taken(), "real");
}

TEST_F(StreamTest, JoiningStreams) {
  Subject<int> a, b;
  auto say = [&](const std::tuple<int, int>& v) {
    actor->Say(std::to_string(std::get<0>(v)) + std::to_string(std::get<1>(v)) + " ");
  };
  // Zip pairs by position, so 1 and 2 wait until b delivers 3 and 4.
  Zip(a.AsStream(), b.AsStream()).Subscribe(*actor, say);
  a.Next(1);
  a.Next(2);
  b.Next(3);
  b.Next(4);
  EXPECT_EQ(Taken(), "13 24 ");
  // The Zip above still listens: 5 and 6 produce "56" from both, while 7 gives "76" from
  // CombineLatest alone and waits in Zip for a partner.
  CombineLatest(a.AsStream(), b.AsStream()).Subscribe(*actor, say);
  a.Next(5);
  b.Next(6);
  a.Next(7);
  EXPECT_EQ(Taken(), "56 56 76 ");
  Race(a.AsStream(), b.AsStream()).Subscribe(*actor, [&](int v) { actor->Say("r" + std::to_string(v)); });
  b.Next(8);
  a.Next(9);
  b.Next(1);
  // A search rather than an exact match, as the two earlier joins write to the same log.
  EXPECT_NE(Taken().find("r8"), std::string::npos);
  WhenAll(std::vector<Stream<int>>{}).Subscribe(*actor, [&] { actor->Say("at once"); });
  EXPECT_EQ(Taken(), "at once");
}

TEST_F(StreamTest, RoutinesRunOneStepAFrame) {
  engine::Run run = Start(*actor, actor->Outer());
  // Start runs the routine up to its first suspension, through the nested call. Later, when Count
  // ends, Outer continues in the same frame, which gives "end>".
  EXPECT_EQ(Taken(), "<0");
  Steps(1);
  EXPECT_EQ(Taken(), "1");
  actor->SceneObject()->SetActive(false);  // goes on
  Steps(1);
  EXPECT_EQ(Taken(), "end>");
  EXPECT_FALSE(run.IsRunning());
}

TEST_F(StreamTest, StoppingARoutineDestroysItsLocals) {
  auto kept = std::make_shared<int>(1);
  engine::Run run = Start(*actor, actor->Held(kept));
  Steps(2);
  EXPECT_TRUE(run.IsRunning());
  run.Stop();
  // Stopping twice must clean up once.
  run.Stop();
  EXPECT_EQ(Taken(), "cleaned");
  EXPECT_EQ(kept.use_count(), 1);
}

TEST_F(StreamTest, ARoutineEndsWithItsComponentAndMayReadItsOwnFields) {
  auto object = SceneObject::New("other");
  Ref<Actor> other = object->Add<Actor>();
  auto kept = std::make_shared<int>(1);
  engine::Run run = Start(*other, other->Held(kept));
  Destroy(object);
  Steps(1);
  EXPECT_FALSE(run.IsRunning());
  EXPECT_EQ(kept.use_count(), 1);
}

TEST_F(StreamTest, RoutinesPassErrorsAndWaitForManyThings) {
  Start(*actor, actor->Catching());
  Steps(1);
  EXPECT_EQ(Taken(), "broken");
  Subject<std::string> subject;
  Start(*actor, actor->WaitFor(subject));
  // Its text is expected after "later", although that value is sent afterwards: a wait on a stream
  // that is ready already does not continue inside Start.
  Start(*actor, actor->WaitFor(Just(std::string("at once, and long enough to need memory"))));
  subject.Next("later");
  subject.Next("ignored");
  Steps(1);
  EXPECT_EQ(Taken(), "laterat once, and long enough to need memory");
  Start(*actor, actor->Clocks());
  Steps(2);
  EXPECT_EQ(Taken(), "a");
  Steps(2);
  EXPECT_EQ(Taken(), "b");
  Steps(1);
  EXPECT_EQ(Taken(), "c");
}

TEST_F(StreamTest, WorkersAnswerInALaterFrame) {
  RunOnWorker([] { return 42; }).Subscribe(*actor, [&](int v) { actor->Say(std::to_string(v)); });
  RunOnWorker([] { throw std::runtime_error("bad"); })
      .Subscribe(
          *actor, [] {}, [&](std::exception_ptr e) { actor->Say(ErrorText(e)); });
  EXPECT_EQ(Taken(), "");
  Steps(1);
  std::string said = Taken();
  // The two jobs may finish in either order, so both are accepted, but nothing may arrive before a
  // step.
  EXPECT_TRUE(said == "42bad" || said == "bad42") << said;
}

TEST_F(StreamTest, CallbacksRestOnceTheirOwnerIsGone) {
  auto object = SceneObject::New("other");
  // The handler writes to the fixture's actor, which outlives the owner, so a call after the
  // owner's removal would show up as a second "called".
  Callback callback{object->Add<Actor>(), [this] { actor->Say("called"); }};
  callback();
  DestroyNow(object);
  callback();
  Callback()();
  EXPECT_EQ(Taken(), "called");
}

TEST_F(StreamTest, AReplacedSubscriptionEndsFirst) {
  Rx<int> value(1);
  SubscriptionSlot slot;
  slot.Subscribe(value.AsStream(), *actor, [&](int) { actor->Say("old"); });
  slot.Subscribe(value.AsStream(), *actor, [&](int) { actor->Say("new"); });
  // Each Subscribe replays 1, giving "old" and then "new"; the change to 2 must reach the
  // replacement alone.
  value.Set(2);
  EXPECT_EQ(Taken(), "oldnewnew");
}

}  // namespace
