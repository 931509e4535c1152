#pragma once
#include "engine/math/Vectors.h"
#include "engine/stream/Stream.h"
#include "game/core/EasingUtility.h"
#include "game/framework/fwd.h"

namespace Define::Battle {
enum class CameraMode;
}

// The speed of battles, their timers and the ways that things take in them.
namespace BattleUtility {

using Behaviours = std::vector<engine::Ref<CorvaneBehaviour>>;

struct SpeedChange {
  // These take the speed as their own and are registered, with or without notices.
  Behaviours NotifyList;
  bool CallNotifyChangeSpeedMethod = true;
  bool ImmediatelyNotify = false;
  // Into the player's settings, which are not stored by that.
  bool Save = false;
};

// Everything that moves or waits in a battle runs that many times as fast. 1 at the start of the program; kept from
// battle to battle and within the speeds that the player can choose.
float GameSpeed();
void SetGameSpeed(float speed, const SpeedChange& change = {});
// They hear NotifyChangeSpeed for as long as they live.
void RegistGameSpeedNotify(const engine::Ref<CorvaneBehaviour>& behaviour);
void RegistGameSpeedNotify(const Behaviours& list);
void SendNotifyGameSpeed(float speed);
// Particles speed up less than the game does.
float ParticleSimulateSpeed();

// The player's settings.
Define::Battle::CameraMode CameraMode();
bool CameraShake();
engine::Stream<Define::Battle::CameraMode> AsObservableCameraMode();
void SendNotifyCameraMode(Define::Battle::CameraMode mode);
bool IsRuntime();

// What a timer ends with.
struct TimerOwner {
  TimerOwner(engine::Component& component) : Component(component) {}
  TimerOwner(engine::Subscriptions& subscriptions);

  engine::Component& Component;
  engine::Subscriptions* Subscriptions = nullptr;
};
using TickAction = std::function<void(float timeLeft)>;
// The seconds that the present tick counts for.
using Pace = std::function<float()>;

// A timer ends on the tick after its time has run out, so never inside the call. The plain ones tick on the fixed steps
// and rest while time stands; the unscaled ones tick each frame. `isGameSpeed`: they run as fast as the battle.
engine::Subscription DelayAction(float delay, engine::Action action, TimerOwner owner, bool isGameSpeed);
engine::Subscription UnscaledDelayAction(float delay, engine::Action action, TimerOwner owner, bool isGameSpeed);
// The last time left is 0.
engine::Subscription EveryAction(float duration, TickAction everyAction, engine::Action completedAction,
                                 TimerOwner owner, bool isGameSpeed);
engine::Subscription UnscaledEveryAction(float duration, TickAction everyAction, engine::Action completedAction,
                                         TimerOwner owner, bool isGameSpeed);
// Each frame, on a clock of the caller's own.
engine::Subscription PacedEveryAction(float duration, TickAction everyAction, engine::Action completedAction,
                                      TimerOwner owner, Pace pace);
engine::Subscription NextFrameAction(engine::Action action, TimerOwner owner);

// The eased way from `from` to `to` when `timeLeft` of `duration` seconds are left. Not a number without a duration.
float GetEasingValue(EasingUtility::EasingKind easingKind, float duration, float timeLeft, float from, float to);
// The progress is kept within 0…1. A curve is drawn towards `via` and does not pass through it.
engine::Vec2 GetBezierCurve(engine::Vec2 start, engine::Vec2 end, engine::Vec2 via, float progress);
engine::Vec3 GetBezier3DCurve(engine::Vec3 start, engine::Vec3 end, engine::Vec3 via, float progress);
engine::Vec2 GetStraightLine(engine::Vec2 start, engine::Vec2 end, float progress);
engine::Vec3 GetStraight3DLine(engine::Vec3 start, engine::Vec3 end, float progress);
// Of the way from `end` to `start`.
float GetDirectionalRadian(engine::Vec2 start, engine::Vec2 end);

}  // namespace BattleUtility
