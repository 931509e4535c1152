/*
 * Holds one game speed for the whole program, tells registered behaviours of it and builds the
 * battle timers on it. The delay and tick functions all end in StartTimer, which counts down on
 * fixed steps or frames by whatever a pace function returns. Paces that follow the game speed read
 * it anew on each tick, so a change reaches timers already running. Curves, easing and angles are
 * plain calculations without state.
 */
#include "game/battle/flow/BattleUtility.h"

#include "engine/app/App.h"
#include "engine/app/Time.h"
#include "engine/math/Numbers.h"
#include "engine/stream/Sources.h"
#include "game/battle/flow/Converter.h"
#include "game/core/define/Battle.h"
#include "game/data/SettingManager.h"
#include "game/framework/Common.h"

namespace BattleUtility {

namespace {

namespace Const = Define::Battle::Const;

// A silent listener keeps its entry with IsNotified false, so a later registration can switch it
// on in place.
struct SpeedListener {
  engine::Ref<CorvaneBehaviour> Behaviour;
  bool IsNotified;
};

struct SharedState {
  float GameSpeed = Const::NormalSpeed;
  std::vector<SpeedListener> Listeners;
  engine::Subject<Define::Battle::CameraMode> CameraModes;
} shared;
// Puts the speed back to normal and lets go of listeners and camera subscribers when the app shuts
// down, as statics would otherwise carry them over.
const engine::App::OnShutdown resetShared([] { shared = {}; });

// Keeps one entry per behaviour, and the latest call decides whether it is notified. Entries whose
// behaviour is gone are swept out first, so the list does not grow from battle to battle.
void Enter(const engine::Ref<CorvaneBehaviour>& behaviour, bool isNotified) {
  std::erase_if(shared.Listeners, [](const SpeedListener& listener) { return !listener.Behaviour; });
  auto found = std::ranges::find(shared.Listeners, behaviour, &SpeedListener::Behaviour);
  if (found == shared.Listeners.end()) return shared.Listeners.push_back({behaviour, isNotified});
  found->IsNotified = isNotified;
}

// An owner made from a component has no Subscriptions; its timer ends through the component given
// to Subscribe instead.
engine::Subscription Keep(engine::Subscription timer, TimerOwner owner) {
  if (owner.Subscriptions) owner.Subscriptions->Add(timer);
  return timer;
}

// Ends on the first tick that finds no time left.
engine::Subscription StartTimer(const engine::Stream<>& ticks, Pace pace, float duration, TickAction tick,
                                engine::Action end, TimerOwner owner) {
  // Shared, because the tick and the TakeWhile condition must see the same count.
  auto left = std::make_shared<float>(duration);
  auto onTick = [=, pace = std::move(pace), tick = std::move(tick)] {
    *left -= pace();
    if (tick) tick(engine::Clamp(*left, 0, duration));
  };
  // Asked before the tick action runs, so a duration of 0 ends on the first tick without any
  // report.
  auto countDown = ticks.TakeWhile([left] { return *left > 0; });
  return Keep(countDown.Subscribe(owner.Component, onTick, {}, std::move(end)), owner);
}

// A quadratic Bezier curve by repeated interpolation. At progress 0.5 the result is a quarter of
// start, half of via and a quarter of end. Note that via comes after end in the parameters.
template <class V>
V OnCurve(V start, V end, V via, float progress) {
  return Lerp(Lerp(start, via, progress), Lerp(via, end, progress), progress);
}

}  // namespace

float GameSpeed() { return shared.GameSpeed; }

void SetGameSpeed(float speed, const SpeedChange& change) {
  shared.GameSpeed = engine::Clamp(speed, Const::MinGameSpeed, Const::MaxGameSpeed);
  for (const auto& behaviour : change.NotifyList) {
    if (!behaviour) continue;
    behaviour->Speed = GameSpeed();
    // This also overrides an earlier registration: a false flag silences a behaviour that used to
    // be notified.
    Enter(behaviour, change.CallNotifyChangeSpeedMethod);
  }
  // Comes after the list is entered, so the new ones hear it too. Without the flag, listeners
  // registered earlier learn nothing until SendNotifyGameSpeed is called.
  if (change.ImmediatelyNotify) SendNotifyGameSpeed(GameSpeed());
  if (change.Save) Common::Setting().SettingData.BattleSpeed = Converter::Battle::ConvertToSettingSpeed(GameSpeed());
}

void RegistGameSpeedNotify(const engine::Ref<CorvaneBehaviour>& behaviour) { Enter(behaviour, true); }

void RegistGameSpeedNotify(const Behaviours& list) {
  for (const auto& behaviour : list) Enter(behaviour, true);
}

void SendNotifyGameSpeed(float speed) {
  // Goes through a copy, since a listener may register others while it is told, which would
  // invalidate iterators into the shared list.
  for (const SpeedListener& listener : std::vector(shared.Listeners)) {
    if (listener.Behaviour && listener.IsNotified) listener.Behaviour->NotifyChangeSpeed(speed);
  }
}

float ParticleSimulateSpeed() {
  // 0 at normal speed and 1 at high speed, so the result runs from 1 to MaxSimulateSpeed; halfway
  // between gives their mean.
  float share = (GameSpeed() - Const::NormalSpeed) / (Const::HighSpeed - Const::NormalSpeed);
  return engine::Lerp(1.0f, Const::MaxSimulateSpeed, share);
}

Define::Battle::CameraMode CameraMode() {
  return static_cast<Define::Battle::CameraMode>(Common::Setting().SettingData.BattleCameraMode);
}

bool CameraShake() { return Common::Setting().SettingData.BattleShakeCamera; }
engine::Stream<Define::Battle::CameraMode> AsObservableCameraMode() { return shared.CameraModes; }
// Tells the subscribers and leaves the stored setting as it is, so CameraMode() does not change by
// this.
void SendNotifyCameraMode(Define::Battle::CameraMode mode) { shared.CameraModes.Next(mode); }
bool IsRuntime() { return engine::App::IsPlaying(); }

// The app's owner stands in as the component, so such a timer runs until the subscriptions are
// disposed of or the app's owner ends.
TimerOwner::TimerOwner(engine::Subscriptions& subscriptions)
    : Component(engine::App::Owner()), Subscriptions(&subscriptions) {}

engine::Subscription DelayAction(float delay, engine::Action action, TimerOwner owner, bool isGameSpeed) {
  return EveryAction(delay, {}, std::move(action), owner, isGameSpeed);
}

engine::Subscription UnscaledDelayAction(float delay, engine::Action action, TimerOwner owner, bool isGameSpeed) {
  return UnscaledEveryAction(delay, {}, std::move(action), owner, isGameSpeed);
}

engine::Subscription EveryAction(float duration, TickAction everyAction, engine::Action completedAction,
                                 TimerOwner owner, bool isGameSpeed) {
  // A delay of 3 seconds at game speed 3 uses up three times the fixed delta per step and so takes
  // 1 second.
  auto pace = [=] { return engine::Time::FixedDelta() * (isGameSpeed ? GameSpeed() : 1); };
  return StartTimer(engine::EveryFixedStep(), pace, duration, std::move(everyAction), std::move(completedAction),
                    owner);
}

engine::Subscription UnscaledEveryAction(float duration, TickAction everyAction, engine::Action completedAction,
                                         TimerOwner owner, bool isGameSpeed) {
  auto pace = [=] { return engine::Time::UnscaledDelta() * (isGameSpeed ? GameSpeed() : 1); };
  return PacedEveryAction(duration, std::move(everyAction), std::move(completedAction), owner, pace);
}

engine::Subscription PacedEveryAction(float duration, TickAction everyAction, engine::Action completedAction,
                                      TimerOwner owner, Pace pace) {
  return StartTimer(engine::EveryFrame(), std::move(pace), duration, std::move(everyAction), std::move(completedAction),
                    owner);
}

engine::Subscription NextFrameAction(engine::Action action, TimerOwner owner) {
  return Keep(engine::NextFrame().Subscribe(owner.Component, std::move(action)), owner);
}

float GetEasingValue(EasingUtility::EasingKind easingKind, float duration, float timeLeft, float from, float to) {
  // With a duration of 4 and 1 second left the progress is 0.75; a time left outside the duration
  // is held at the nearer end.
  float progress = engine::Clamp((duration - timeLeft) / duration, 0, 1);
  return EasingUtility::GetEasingFunc(easingKind)(from, to, progress);
}

engine::Vec2 GetBezierCurve(engine::Vec2 start, engine::Vec2 end, engine::Vec2 via, float progress) {
  return OnCurve(start, end, via, progress);
}

engine::Vec3 GetBezier3DCurve(engine::Vec3 start, engine::Vec3 end, engine::Vec3 via, float progress) {
  return OnCurve(start, end, via, progress);
}

engine::Vec2 GetStraightLine(engine::Vec2 start, engine::Vec2 end, float progress) {
  return Lerp(start, end, progress);
}
engine::Vec3 GetStraight3DLine(engine::Vec3 start, engine::Vec3 end, float progress) {
  return Lerp(start, end, progress);
}
float GetDirectionalRadian(engine::Vec2 start, engine::Vec2 end) {
  // Between -π and π. An end straight above the start, at (0, 1) from (0, 0), gives -π/2; equal
  // points give 0.
  return std::atan2(start.y - end.y, start.x - end.x);
}

}  // namespace BattleUtility
