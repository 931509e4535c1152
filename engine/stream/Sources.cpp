/*
 * Builds streams out of scheduler callbacks. Each subscriber gets its own callback with its own
 * counter or due time, and a callback that returns false is finished. The callback's link is tied
 * to the observer, so disposing the subscription also stops the callback. Timers compare a clock
 * with a due time, while the frame sources count beats.
 */
#include "engine/stream/Sources.h"

#include <cmath>

#include "engine/app/Scheduler.h"
#include "engine/app/Time.h"
#include "engine/stream/Abandoned.h"
#include "engine/stream/Routine.h"

namespace engine {

using detail::Beat;
using detail::ObserverPtr;
using detail::Scheduler;

namespace detail {

double UnscaledNow() { return Time::UnscaledNow(); }

namespace {

double NowOf(Clock clock) { return clock == Clock::Game ? Time::Now() : Time::UnscaledNow(); }

// Sums of frame times miss round values by a hair; a timer of one second is due after sixty frames.
constexpr double Tolerance = 1e-5;

// Speaks at each beat for which `speaks` says so.
Stream<> Beats(Beat beat, std::function<bool()> speaks = {}) {
  return Stream<>([=](const ObserverPtr<>& down) {
    down->EndWith(Scheduler::Get().Add(beat, [=] {
      // When `speaks` says no, the beat passes in silence and the subscription goes on.
      if (!speaks || speaks()) down->Next();
      return !down->IsDisposed();
    }));
  });
}

Stream<> Once(Beat beat, int frames) {
  return Stream<>([=](const ObserverPtr<>& down) {
    down->EndWith(Scheduler::Get().Add(beat, [down, left = frames]() mutable {
      // With 3 frames the counter goes 2, 1, 0 and the third beat speaks; 0 and 1 both speak at
      // the first beat.
      if (--left > 0) return true;
      down->Next();
      down->End();
      return false;
    }));
  });
}

}  // namespace

std::shared_ptr<Link> After(double seconds, Clock clock, Action action) {
  // The due time is fixed at the call: 1 second from 10.0 is due at 10.99999.
  double due = NowOf(clock) + seconds - Tolerance;
  return Scheduler::Get().Add(Beat::Update, [=] {
    if (NowOf(clock) < due) return true;
    action();
    return false;
  });
}

std::shared_ptr<Link> AfterFrameCount(int frames, Action action) {
  return Scheduler::Get().Add(Beat::Update, [action, left = frames]() mutable {
    if (--left > 0) return true;
    action();
    return false;
  });
}

std::shared_ptr<Link> EachFrame(std::function<bool()> step) {
  return Scheduler::Get().Add(Beat::Update, std::move(step));
}

}  // namespace detail

Stream<> EveryFrame() { return detail::Beats(Beat::Update); }
Stream<> EveryLateFrame() { return detail::Beats(Beat::Late); }
Stream<> EveryFixedStep() { return detail::Beats(Beat::FixedStep); }
Stream<> AfterFrames(int count) { return detail::Once(Beat::Update, count); }
// The stream serves ordinary subscribers; a routine that awaits the result uses only the count and
// the flag.
FrameStream NextFrame() { return {detail::Once(Beat::Update, 1), 1, false}; }
FrameStream EndOfFrame(int frames) { return {detail::Once(Beat::EndOfFrame, frames), frames, true}; }
Stream<> UpdateOf(Component& component) {
  // The reference is tested first, so a removed component makes the stream silent without being
  // touched.
  return detail::Beats(Beat::Update, [ref = Ref<Component>(component)] { return ref && ref->IsLive(); });
}

Stream<int64_t> Timer(float seconds, Clock clock) {
  return Stream<int64_t>([=](const ObserverPtr<int64_t>& down) {
    down->EndWith(detail::After(seconds, clock, [down] {
      down->Next(0);
      down->End();
    }));
  });
}

Stream<int64_t> Timer(float first, float every, Clock clock) {
  return Stream<int64_t>([=](const ObserverPtr<int64_t>& down) {
    double due = detail::NowOf(clock) + first;
    down->EndWith(Scheduler::Get().Add(Beat::Update, [=, count = int64_t{0}]() mutable {
      double now = detail::NowOf(clock);
      if (now < due - detail::Tolerance) return true;
      double late = now - due;
      // Moves past the missed ticks. With 1 second each and a tick due at 1.0, a frame at 3.2 is
      // 2.2 late, so the next is due at 4.0 and one tick is sent. The tolerance matters for a
      // frame slightly early, at 0.999995: without it the floor would be -1, the due time would
      // stay and the next frame would tick again. With `every` at 0 the due time stays, which
      // gives a tick each frame.
      due += every > 0 ? every * (1 + std::floor((late + detail::Tolerance) / every)) : 0;
      down->Next(count++);
      return !down->IsDisposed();
    }));
  });
}

Stream<int64_t> Interval(float seconds, Clock clock) { return Timer(seconds, seconds, clock); }

Stream<> FromRoutine(Component& owner, std::function<Routine()> make) {
  return Stream<>([ref = Ref<Component>(owner), make](const ObserverPtr<>& down) {
    if (!ref) return;
    Routine routine = make();
    engine::Run run = Start(*ref, routine);
    // The end is polled at the late beat, so the value comes there even when the routine finished
    // inside Start. Holding the body keeps its error readable after the routine list has let go of
    // it.
    auto link = Scheduler::Get().Add(Beat::Late, [run, body = routine.Body(), down] {
      if (run.IsRunning()) return true;
      // Other errors have been logged and cleared by then, so the stream speaks as after a normal
      // end.
      if (body && ErrorAs<Abandoned>(body->Error)) down->Fail(body->Error);
      down->Next();
      down->End();
      return false;
    });
    down->OnDispose([run, weak = std::weak_ptr(link)]() mutable {
      // Does nothing when the routine has already ended, as in the disposal after a normal end.
      run.Stop();
      Subscription(weak).Dispose();
    });
  });
}

Stream<> WhenAll(const std::vector<Stream<>>& streams) {
  std::vector<Stream<bool>> marked;
  // A stream without values has nothing to collect, so each value becomes a `true` for the typed
  // WhenAll, whose list is dropped afterwards.
  for (auto& stream : streams) marked.push_back(stream.Select([] { return true; }));
  return WhenAll(marked).Select([](const std::vector<bool>&) {});
}

}  // namespace engine
