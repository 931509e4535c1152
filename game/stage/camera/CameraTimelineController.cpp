/*
 * Runs the camera works of a battle: it keeps one copy of each work's template, plays the current
 * one and reports its end. SetFixedPointCameraGroup() goes before SetCameraTimeline(), which hands
 * the chosen fixed cameras to the work; target, fades and slow motion then go to that work, and
 * Play() starts it. Without a current work those settings are dropped, yet Play() still reports an
 * end. Noise takes its own path, to the virtual camera that is live in the brain.
 */
#include "game/stage/camera/CameraTimelineController.h"

#include "engine/camera/CameraBrain.h"
#include "engine/render/Camera.h"
#include "game/battle/direction/camera/BattlePerlinNoiseComponent.h"
#include "game/battle/direction/camera/CameraEffectPlayer.h"
#include "game/battle/direction/camera/CameraFixedPoint.h"
#include "game/battle/flow/BattleUtility.h"
#include "game/core/LogUtility.h"
#include "game/core/define/Name.h"
#include "game/framework/Common.h"
#include "game/stage/CameraManager.h"
#include "game/stage/camera/VirtualCameraFovInitializer.h"

REGISTER(CameraTimelineController);

void CameraTimelineController::OnInitialization() {
  // The camera and its brain are fetched once here; CameraEffectPlayer() and SetNoise() rely on
  // them, so this has to run first.
  _battleCamera = Common::Camera().GetCamera(Define::Name::Camera::Battle);
  _brain = _battleCamera->SceneObject()->Get<engine::CameraBrain>();
  BattleUtility::RegistGameSpeedNotify(*this);
  for (const auto& camera : FixedPointCameras()) camera->Initialization();
}

void CameraTimelineController::OnClose() {
  _controllerDict.clear();
  StopNoise();
  // Cuts the subscriptions to the works' ends and a pending report from Play(), so that no end is
  // told after closing.
  _disposer.Dispose();
}

engine::Ref<CameraEffectPlayer> CameraTimelineController::CameraEffectPlayer() const {
  // The leading :: is needed because the method hides the class of the same name.
  return _battleCamera->SceneObject()->Get<::CameraEffectPlayer>();
}

std::vector<engine::Ref<VirtualCameraFovInitializer>> CameraTimelineController::FixedPointCameras() const {
  std::vector<engine::Ref<VirtualCameraFovInitializer>> cameras;
  for (const FixedPointCameraGroup& group : _fixedPointCameraGroup) {
    // Both cameras of a group must be set, since the callers use each entry directly.
    cameras.insert(cameras.end(), {group.FixedPointCameraFovInitializer, group.FixedPoint2CameraFovInitializer});
  }
  return cameras;
}

void CameraTimelineController::LeaveRoomBelow(bool isLeft) {
  for (const auto& camera : FixedPointCameras()) camera->LeaveRoomBelow(isLeft);
}

void CameraTimelineController::SetFixedPointCameraGroup(Define::Timeline::BattleStartCameraKind fixedPointKind) {
  for (const auto& camera : FixedPointCameras()) camera->Hide();
  auto group = std::ranges::find(_fixedPointCameraGroup, fixedPointKind, &FixedPointCameraGroup::FixedPointKind);
  // All fixed cameras are hidden by now, while the current pair stays that of the kind chosen
  // before.
  if (group == _fixedPointCameraGroup.end()) return LogUtility::LogError("定点カメラが存在しない");
  _currentFixedPointCamera = group->FixedPointCameraFovInitializer->VirtualCamera();
  _currentFixedPoint2Camera = group->FixedPoint2CameraFovInitializer->VirtualCamera();
  // Only the first camera of the pair is shown here; the second is just kept for
  // SetCameraTimeline().
  group->FixedPointCameraFovInitializer->Show();
}

CameraSetting CameraTimelineController::GetCameraTimelineSetting(::CameraTimelineMaster::Trigger triggerPuppet,
                                                                 Define::Puppet::PuppetKind targetKind,
                                                                 Define::Timeline::DirectionSkillKind skillKind) const {
  return _cameraMaster->GetCameraTimelineSetting(triggerPuppet, targetKind, skillKind);
}

CameraTimelineController& CameraTimelineController::SetCameraTimeline(const CameraSetting& setting,
                                                                      bool isAvailableCameraMode) {
  // Cleared first, so that a setting without a controller cannot leave the previous work to be
  // played again.
  _currentGroupController = nullptr;
  _movesCamera = isAvailableCameraMode && BattleUtility::CameraMode() == Define::Battle::CameraMode::Dynamic;
  if (!setting.Controller) {
    LogUtility::LogError("the camera setting has no camera work");
    return *this;
  }
  _currentGroupController = GroupOf(setting.Controller);
  // Repeated for a reused copy too, because the fixed cameras may have changed since its last use.
  _currentGroupController->Setup({_currentFixedPointCamera, _fixedPoint->FixedPointCameraNameList},
                                 {_currentFixedPoint2Camera, _fixedPoint->FixedPointCamera2NameList},
                                 isAvailableCameraMode);
  return *this;
}

engine::Ref<VirtualCameraGroupController> CameraTimelineController::GroupOf(
    const engine::Ref<VirtualCameraGroupController>& source) {
  // The key is the name of the template's object, so templates of the same name share one copy. A
  // new entry is an empty reference, and both that and a destroyed copy lead to a new one below.
  engine::Ref<VirtualCameraGroupController>& group = _controllerDict[source->SceneObject()->Name()];
  if (group) return group;
  group = AddCorvaneBehaviour(source, _cameraWorkGroup->Transform());
  // A new copy has missed the earlier changes of speed and must be told the current one.
  group->NotifyChangeSpeed(BattleUtility::GameSpeed());
  // Subscribed only when the copy is made; doing it at each use would report one end several
  // times.
  _disposer.Add(group->StopSubject().Subscribe(*this, [this] { _finishedSubject.Next(); }));
  return group;
}

void CameraTimelineController::SetLookAtAndFollow(const engine::Ref<engine::Transform>& target,
                                                  VirtualCameraGroupController::LookAtKind kind) {
  if (_currentGroupController) _currentGroupController->SetLookAtAndFollow(target, kind);
}

PuppetFadeParam CameraTimelineController::PuppetFadeParam() const {
  return _currentGroupController ? _currentGroupController->PuppetFadeParam() : ::PuppetFadeParam();
}

void CameraTimelineController::SetFadeAction(engine::Callback fadeOutAction, engine::Callback fadeInAction,
                                             engine::Callback closeUpEndAction) {
  if (!_currentGroupController) return;
  _currentGroupController->SetFadeAction(std::move(fadeOutAction), std::move(fadeInAction),
                                         std::move(closeUpEndAction));
}

void CameraTimelineController::SetCameraSlow(const std::vector<PlayableImpactEffect>& settings,
                                             float skillCosecutiveTime) {
  if (_currentGroupController) _currentGroupController->SetCameraSlow(settings, skillCosecutiveTime);
}

void CameraTimelineController::Play() {
  // Hides the work shown before, and has to come before Show(), as the current work is in the same
  // list.
  HideAllVirtualController();
  if (_currentGroupController) {
    if (_movesCamera) LeaveRoomBelow(false);
    _currentGroupController->Show();
    _currentGroupController->Play();
  } else {
    // Reports the end in the next frame and not within this call, so that a caller who starts to
    // wait after Play() does not miss it.
    _disposer.Add(BattleUtility::NextFrameAction([this] { _finishedSubject.Next(); }, *this));
  }
}

void CameraTimelineController::Stop() {
  if (_currentGroupController && _currentGroupController->IsPlaying()) _currentGroupController->Stop();
}

void CameraTimelineController::SwitchCameraWorkController(bool active) { _cameraWorkGroup->SetActive(active); }

void CameraTimelineController::HideAllVirtualController() {
  for (const auto& [name, group] : _controllerDict) group->Hide();
}

CameraTimelineController& CameraTimelineController::SetNoise(const std::string& noiseKind, float amplitudeRate,
                                                             float frequencyRate, int volume) {
  // Without a noise set or a noise of that kind nothing changes, and noise that is already running
  // goes on.
  const ::NoiseSet::Noise* noise = _noiseSet ? _noiseSet->GetNoise(noiseKind) : nullptr;
  return noise ? SetNoise(*noise, amplitudeRate, frequencyRate, volume) : *this;
}

CameraTimelineController& CameraTimelineController::SetNoise(const ::NoiseSet::Noise& noise, float amplitudeRate,
                                                             float frequencyRate, int volume) {
  // The noise sits on the camera that is live now; this call does not carry it over to one that
  // becomes live later.
  engine::Ref<BattlePerlinNoiseComponent> stage = GetNoiseComponent(_brain->Live());
  if (!stage) return *this;
  auto strength = static_cast<float>(std::max(volume, 0));
  stage->NoiseProfile = noise.Settings;
  // A base of 0.5 with a rate of 2 and a volume of 3 gives 0.5 * 2 * 3 = 3. A volume of zero or
  // less silences the noise, and a negative base counts as zero.
  stage->AmplitudeGain = std::max(noise.AmplitudeGainBase, 0.0f) * amplitudeRate * strength;
  stage->FrequencyGain = std::max(noise.FrequencyGainBase, 0.0f) * frequencyRate * strength;
  return *this;
}

engine::Ref<BattlePerlinNoiseComponent> CameraTimelineController::GetNoiseComponent(
    const engine::Ref<engine::VirtualCamera>& vcam) {
  if (!vcam) return {};
  auto stage = vcam->SceneObject()->Get<BattlePerlinNoiseComponent>();
  if (!stage) stage = vcam->SceneObject()->Add<BattlePerlinNoiseComponent>();
  // The list also records which components are initialized, so that each is initialized once,
  // whether it came with the camera or was added above.
  if (std::ranges::find(_noiseComponentList, stage) == _noiseComponentList.end()) {
    stage->Initialization();
    _noiseComponentList.push_back(stage);
  }
  return stage;
}

CameraTimelineController& CameraTimelineController::StopNoise() {
  // References to destroyed components have to go before the loop writes through the rest.
  std::erase(_noiseComponentList, nullptr);
  // Zero gains silence the noise but leave the components in place for the next SetNoise().
  for (const auto& stage : _noiseComponentList) stage->AmplitudeGain = stage->FrequencyGain = 0;
  return *this;
}
