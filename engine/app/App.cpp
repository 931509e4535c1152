/*
 * Drives the engine from start to shutdown, with all its data in one static state. Run waits for
 * the next frame and calls Step, which moves the clocks and then takes input, arrivals, fixed
 * steps, updates, animation, drawing and removal in a fixed order. Other sources hook into a frame
 * by registering steps for its moments. Shutdown takes everything down and resets the state, so
 * that Start can follow.
 */
#include "engine/app/App.h"

#include <chrono>
#include <random>
#include <thread>

#include "engine/app/Arrivals.h"
#include "engine/app/Focus.h"
#include "engine/app/Frame.h"
#include "engine/app/Registered.h"
#include "engine/app/Routines.h"
#include "engine/app/Scheduler.h"
#include "engine/app/Time.h"
#include "engine/files/DateTime.h"
#include "engine/files/Resources.h"
#include "engine/layout/LayoutFile.h"
#include "engine/math/Random.h"
#include "engine/object/World.h"

namespace engine {

namespace {

constexpr float FixedStep = 0.02f;
constexpr double LongestFrame = 0.3;  // a suspended machine must not leap ahead

struct Clocks {
  float Delta = 0;
  float UnscaledDelta = 0;
  double Now = 0;
  double UnscaledNow = 0;
  double SceneLoaded = 0;
  int64_t Frame = 0;
  float Scale = 1;
  float NextScale = 1;
  double FixedRest = 0;
};

struct State {
  AppOptions Options;
  Clocks Time;
  bool IsStarted = false;
  bool IsQuitting = false;
  bool Settles = true;
  bool RunsUnfocused = true;
  bool HasFocus = true;
  bool IsPaused = false;
  double FrameInterval = 1.0 / 60;
  Ref<Component> Owner;
};
State& Current() {
  static State state;
  return state;
}

void RunHooks(detail::Moment moment) {
  // Each step is guarded by itself, so one that throws is reported and the rest of the frame still
  // runs.
  for (auto step : detail::Registered().Steps[static_cast<int>(moment)]) {
    try {
      step();
    } catch (...) {
      detail::ReportException(nullptr);
    }
  }
}

void AdvanceClocks(float seconds) {
  Clocks& time = Current().Time;
  time.Frame++;
  // A new scale waits for the next frame, so the deltas and the fixed steps of one frame agree on
  // it.
  time.Scale = time.NextScale;
  time.UnscaledDelta = seconds;
  time.Delta = seconds * time.Scale;
  time.UnscaledNow += time.UnscaledDelta;
  time.Now += time.Delta;
}

void RunFixedSteps() {
  Clocks& time = Current().Time;
  float delta = time.Delta, unscaledDelta = time.UnscaledDelta;
  constexpr double tolerance = 1e-6;
  // Time short of a full step is carried over. At 1/60 second a frame the first gives no step and
  // the next five give one each, 5 * 0.02 = 0.1; the tolerance keeps rounding from delaying the
  // last of them.
  for (time.FixedRest += delta; time.FixedRest >= FixedStep - tolerance; time.FixedRest -= FixedStep) {
    time.Delta = FixedStep;
    // At scale 0.5 a step of 0.02 takes 0.04 unscaled seconds. At scale 0 the delta adds nothing,
    // so the loop is not entered and nothing is divided by 0.
    time.UnscaledDelta = FixedStep / time.Scale;
    detail::Scheduler::Get().Run(detail::Beat::FixedStep);
    RunHooks(detail::Moment::Contacts);
  }
  time.Delta = delta;
  time.UnscaledDelta = unscaledDelta;
}

int64_t ManualTime() { return Current().Options.StartTime + static_cast<int64_t>(Current().Time.UnscaledNow * 1e6); }

uint64_t SystemSeed() {
  std::random_device device;
  return uint64_t{device()} << 32 | device();
}

class AppOwner : public Component {};

}  // namespace

namespace detail {

void ReportFocus(bool hasFocus) {
  if (std::exchange(Current().HasFocus, hasFocus) != hasFocus) World::Get().ReportFocus(hasFocus);
}

void ReportPause(bool isPaused) {
  if (std::exchange(Current().IsPaused, isPaused) != isPaused) World::Get().ReportPause(isPaused);
}

void SetFrameInterval(double seconds) { Current().FrameInterval = seconds; }
// Shifts the date alone: UnscaledNow stays, so no frame time passes.
void MoveManualClock(int64_t microseconds) { Current().Options.StartTime += microseconds; }
void SceneWasLoaded() { Current().Time.SceneLoaded = Current().Time.Now; }

}  // namespace detail

namespace Time {

float Delta() { return Current().Time.Delta; }
float UnscaledDelta() { return Current().Time.UnscaledDelta; }
float FixedDelta() { return FixedStep; }
double UnscaledNow() { return Current().Time.UnscaledNow; }
double Now() { return Current().Time.Now; }
double SinceSceneLoad() { return Now() - Current().Time.SceneLoaded; }
int64_t FrameCount() { return Current().Time.Frame; }
float Scale() { return Current().Time.Scale; }
void SetScale(float scale) { Current().Time.NextScale = std::max(scale, 0.0f); }

}  // namespace Time

namespace App {

void Start(const AppOptions& options) {
  if (Current().IsStarted) Shutdown();
  Current() = {};
  Current().IsStarted = true;
  Current().Options = options;
  // The present is read once here; from then on the manual date moves by steps and by
  // MoveManualClock.
  if (options.ManualClock && options.StartTime == 0) {
    Current().Options.StartTime =
        std::chrono::duration_cast<std::chrono::microseconds>(std::chrono::system_clock::now().time_since_epoch())
            .count();
  }
  detail::SetClockSource(options.ManualClock ? &ManualTime : nullptr);
  Random::SetSeed(options.Seed ? options.Seed : SystemSeed());
  try {
    for (auto& module : detail::Registered().Modules) {
      if (module.Start) module.Start(options);
    }
  } catch (...) {
    // This calls the Shutdown of all modules, also of those whose Start threw or was never
    // reached, so it must cope with a module that has not started.
    Shutdown();
    throw;
  }
}

const AppOptions& Options() { return Current().Options; }

void Step(float seconds) {
  using detail::Moment;
  detail::World& world = detail::World::Get();
  detail::Scheduler& scheduler = detail::Scheduler::Get();
  AdvanceClocks(seconds);
  RunHooks(Moment::Input);
  RunHooks(Moment::Pointer);
  detail::RunArrivals(Options().ManualClock && Current().Settles);
  world.StartComponents();
  RunFixedSteps();
  world.UpdateComponents();
  scheduler.Run(detail::Beat::Update);
  detail::Routines::Get().Step(false);
  world.StartComponents();  // nothing is drawn unstarted
  // Poses are set after the updates and before the late ones, so late updates see this frame's
  // pose and can still change it before it is drawn.
  for (Moment moment :
       {Moment::Restore, Moment::Directors, Moment::Clips, Moment::Animators, Moment::Skeletons, Moment::LookAt}) {
    RunHooks(moment);
  }
  world.LateUpdateComponents();
  scheduler.Run(detail::Beat::Late);
  RunHooks(Moment::CameraBrains);
  RunHooks(Moment::Layout);
  RunHooks(Moment::Draw);
  scheduler.Run(detail::Beat::EndOfFrame);
  detail::Routines::Get().Step(true);
  RunHooks(Moment::Present);
  world.RemoveDestroyed();
}

void Run() {
  using Clock = std::chrono::steady_clock;
  auto last = Clock::now();
  while (!IsQuitting()) {
    bool rests = Current().IsPaused || (!Current().HasFocus && !Current().RunsUnfocused);
    double interval = rests ? 0.05 : Current().FrameInterval;
    std::this_thread::sleep_until(last +
                                  std::chrono::duration_cast<Clock::duration>(std::chrono::duration<double>(interval)));
    auto now = Clock::now();
    double passed = std::chrono::duration<double>(now - last).count();
    // Counted from the real wake-up, so a late frame is not made up for by shorter waits. Time
    // spent at rest is dropped here too and never reaches a clock.
    last = now;
    if (rests) {
      RunHooks(detail::Moment::Input);  // so that the window can come back
    } else {
      // After 10 seconds of standstill the game moves on by 0.3, which bounds the fixed steps of
      // that frame as well.
      Step(static_cast<float>(std::min(passed, LongestFrame)));
    }
  }
}

void Quit() { Current().IsQuitting = true; }
bool IsQuitting() { return Current().IsQuitting; }
bool IsPlaying() { return true; }
void SetRunUnfocused(bool runs) { Current().RunsUnfocused = runs; }
bool RunsUnfocused() { return Current().RunsUnfocused; }
bool HasFocus() { return Current().HasFocus; }
void SetSettle(bool settles) { Current().Settles = settles; }
Component& Owner() {
  // Made at the first request, and again after a restart, since Shutdown removes the object and
  // clears the reference.
  if (!Current().Owner) {
    detail::World& world = detail::World::Get();
    SceneObject& object = world.MakeObject("app", false, nullptr);
    world.MoveToScene(object, world.Kept());
    world.MoveRoot(object, 0);
    world.CreateComponents(object);
    Current().Owner = object.Add<AppOwner>();
  }
  return *Current().Owner;
}

void Shutdown() {
  if (!Current().IsStarted) return;
  Current().IsQuitting = true;
  // Workers stop first, so that they cannot add arrivals after the clearing.
  detail::StopWorkers();
  detail::ClearArrivals();
  detail::World::Get().RemoveAll();
  detail::Routines::Get().Clear();
  detail::Scheduler::Get().Clear();
  auto& resets = detail::Registered().Resets;
  // Resets and modules go in reverse order of registration, so later ones can still use earlier
  // ones.
  for (size_t i = resets.size(); i-- > 0;) resets[i]();
  detail::ForgetLayouts();
  detail::ForgetAssets();
  auto& modules = detail::Registered().Modules;
  for (size_t i = modules.size(); i-- > 0;) {
    if (modules[i].Shutdown) modules[i].Shutdown();
  }
  // Once more, for what the resets and modules may have left while they shut down.
  detail::ClearArrivals();
  detail::SetClockSource(nullptr);
  // Also clears IsStarted and IsQuitting: a second Shutdown does nothing, and IsQuitting is false
  // again.
  Current() = {};
}

}  // namespace App
}  // namespace engine
