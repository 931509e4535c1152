/*
 * Plays one group of virtual cameras along a timeline that it steps by hand. Setup binds the shots
 * to the battle camera and the resting cameras, then targets, fade actions and the slow stretch
 * are set, and Play starts it. From then on Step moves the time each frame until the end, where
 * Stop clears the actions and tells the listeners. Setup comes before SetCameraSlow, which relies
 * on the camera mode stored there.
 */
#include "game/stage/camera/VirtualCameraGroupController.h"

#include "engine/camera/CameraBrain.h"
#include "engine/math/Random.h"
#include "engine/render/Camera.h"
#include "engine/render/Particles.h"
#include "engine/timeline/CameraShotTrack.h"
#include "engine/timeline/Director.h"
#include "game/audio/EffectManager.h"
#include "game/battle/direction/PlayableImpactEffect.h"
#include "game/battle/direction/tracks/PlayableEventTrack.h"
#include "game/battle/direction/tracks/TimelineUtility.h"
#include "game/battle/flow/BattleUtility.h"
#include "game/core/define/Name.h"
#include "game/core/define/Timeline.h"
#include "game/framework/Common.h"
#include "game/stage/CameraManager.h"
#include "game/widgets/fit/FollowScreen.h"

REGISTER(VirtualCameraGroupController);

namespace BindName = Define::Timeline::BindName;

void VirtualCameraGroupController::OnInitialization() {
  _director = SceneObject()->Get<engine::Director>();
  // In manual mode the time moves by Step alone, which lets the game speed and the slow stretch
  // scale it.
  _director->SetMode(engine::DirectorMode::Manual);
  _brain = Common::Camera().GetCamera(Define::Name::Camera::Battle)->SceneObject()->Get<engine::CameraBrain>();
  BattleUtility::RegistGameSpeedNotify(*this);
  constexpr float targetsInView = 0.75f;  // who acts and whom it meets stand in the middle
  KeepWidthsInView(*this, SceneObject(), targetsInView);
  for (const engine::TimelineOutput& output : _director->Timeline()->Outputs()) {
    // Numbered copies of the track too.
    if (output.StreamName().find(BindName::VirtualCameraTrack) != std::string::npos) _director->Bind(output, _brain);
  }
  engine::EveryFrame().Subscribe(*this, [this] { Step(); });
}

void VirtualCameraGroupController::Step() {
  if (!IsPlaying()) return;
  // _slowSpeed above zero means that the effect has been measured; until then the stretch runs at
  // the usual pace.
  bool isSlow =
      _isAvailableCameraMode && _slowSpeed > 0 && _director->Time() > _slowStart && _director->Time() < _slowEnd;
  // At a slow speed of 0.357, a stretch of 0.5 s on the timeline lasts 1.4 s.
  _director->Step(engine::Time::Delta() * Speed * (isSlow ? _slowSpeed : 1));
  if (_director->Time() >= _director->Duration()) Stop();
}

void VirtualCameraGroupController::Play() {
  _director->Play();
  _director->Step(0);  // after a close-up the resting camera would flash up until the next frame
}

// Notifies even when called by hand before the end, so a waiting listener is released then too.
void VirtualCameraGroupController::Stop() {
  _director->Stop();
  // Cleared before the notice, so that actions a listener sets for the next play are kept.
  SetFadeAction({}, {});
  _stopSubject.Next();
}

bool VirtualCameraGroupController::IsPlaying() const { return _director->State() == engine::DirectorState::Playing; }

void VirtualCameraGroupController::Setup(const FixedPoint& first, const FixedPoint& second,
                                         bool isAvailableCameraMode) {
  _isAvailableCameraMode = isAvailableCameraMode;
  // Read before the early return, so a timeline without shots still has its fade times.
  _puppetFadeParam = GetPuppetFadeParam();
  engine::Ref<engine::Track> shots = TimelineUtility::GetTrack(*_director, BindName::VirtualCameraTrack);
  if (!shots) return;
  bool isDynamic = isAvailableCameraMode && BattleUtility::CameraMode() == Define::Battle::CameraMode::Dynamic;
  // Without a brain the shots move nothing, but the timeline runs on, so fades and the finish
  // still come at their times.
  _director->Bind(BindName::VirtualCameraTrack, isDynamic ? _brain : engine::Ref<engine::CameraBrain>());
  // Drops the references of the last setup; their names are random, so they would otherwise pile
  // up in the director.
  for (const std::string& name : std::exchange(_fixedPointReferences, {})) _director->SetReference(name, {});
  BindShots(*shots, first);
  BindShots(*shots, second);
}

// Shots whose clip name is listed for the fixed point get its camera; the others keep their own.
void VirtualCameraGroupController::BindShots(engine::Track& track, const FixedPoint& fixedPoint) {
  for (const engine::TimelineClip& clip : track.Clips()) {
    auto shot = engine::As<engine::CameraShotClip>(clip.Asset());
    if (!shot || std::ranges::count(fixedPoint.ShotNames, clip.DisplayName()) == 0) continue;
    // The name joins clip and camera through the director's table. This reference into the vector
    // holds until the next emplace_back, so it is used up within the same turn.
    const std::string& name = _fixedPointReferences.emplace_back(engine::Random::Guid());
    shot->SetCamera(engine::ExposedRef<engine::VirtualCamera>(name));
    _director->SetReference(name, fixedPoint.Camera);
  }
}

VirtualCameraGroupController& VirtualCameraGroupController::SetLookAtAndFollow(
    const engine::Ref<engine::Transform>& target, LookAtKind kind) {
  SetLookAt(target, kind);
  SetFollow(target, kind);
  return *this;
}

void VirtualCameraGroupController::SetLookAt(const engine::Ref<engine::Transform>& target, LookAtKind kind) {
  for (const auto& camera : kind == LookAtKind::User ? LookAtSkillUserCameraList : LookAtSkillTargetCameraList) {
    if (camera) camera->SetLookAt(target);
  }
}

void VirtualCameraGroupController::SetFollow(const engine::Ref<engine::Transform>& target, LookAtKind kind) {
  for (const auto& camera : kind == LookAtKind::User ? _followSkillUserCameraList : _followSkillTargetCameraList) {
    if (camera) camera->SetFollow(target);
  }
}

// Null when the timeline lacks the clip, which both callers allow for.
engine::TimelineClip* VirtualCameraGroupController::FadeClip(const char* name) const {
  return TimelineUtility::GetClip(TimelineUtility::GetTrack(*_director, BindName::PuppetFadeTrack), name);
}

PuppetFadeParam VirtualCameraGroupController::GetPuppetFadeParam() const {
  auto duration = [this](const char* name) {
    const engine::TimelineClip* clip = FadeClip(name);
    // A missing clip counts as a fade of no length.
    return clip ? static_cast<float>(clip->Duration()) : 0;
  };
  return {duration(BindName::PuppetFadeoutClip), _fadeoutEaseKind, duration(BindName::PuppetFadeinClip),
          _fadeinEaseKind};
}

void VirtualCameraGroupController::SetFadeAction(engine::Callback fadeOutAction, engine::Callback fadeInAction,
                                                 engine::Callback closeUpEndAction) {
  // An action whose clip is missing is dropped without a call, so callers can't count on each one
  // running.
  auto bind = [this](const char* name, engine::Callback action) {
    const engine::TimelineClip* clip = FadeClip(name);
    if (!clip) return;
    if (auto event = engine::As<PlayableEventClip>(clip->Asset())) event->SetAction(std::move(action), clip->End());
  };
  bind(BindName::PuppetFadeoutClip, std::move(fadeOutAction));
  bind(BindName::PuppetFadeinClip, std::move(fadeInAction));
  bind(BindName::CloseUpEndClip, std::move(closeUpEndAction));
}

// Stretches the part of the timeline under the consecutive clip to suit the hits of a skill. Just
// the first effect is measured, and without a name there the speed stays as it was.
void VirtualCameraGroupController::SetCameraSlow(const std::vector<PlayableImpactEffect>& settings,
                                                 float skillCosecutiveTime) {
  if (!_isAvailableCameraMode) return;
  const engine::TimelineClip* clip = TimelineUtility::GetClip(
      TimelineUtility::GetTrack(*_director, BindName::ConsecutiveTrack), BindName::ConsecutiveTimingClip);
  if (!clip) return;
  _slowStart = clip->Start();
  _slowEnd = clip->End();
  if (settings.empty() || settings.front().EffectName.empty()) return;

  // Runs when the preload is done, perhaps after the caller's settings are gone, so name and
  // window are held as copies.
  auto measure = [=, this, name = settings.front().EffectName, window = static_cast<float>(clip->Duration())] {
    engine::Ref<engine::Particles> effect = Common::Effect().GetWithNoReturn(name);
    if (!effect) return;
    // The slower of two speeds wins. For a window of 0.5 s and a skill time of 1.4 s the first is
    // 0.357; an effect of 2 s makes the second 0.25 plus the constant.
    _slowSpeed = std::min(window / skillCosecutiveTime, window / effect->Duration() + Define::Timeline::SlowConstant);
    // The effect was borrowed to read its duration, so it goes back at once.
    Common::Effect().Return(effect);
  };
  _effectPreload.Subscribe(
      Common::Effect().Preload(settings.front().EffectName, 1, /*isForceLocal=*/false, /*usePool=*/true), *this,
      measure);
}
