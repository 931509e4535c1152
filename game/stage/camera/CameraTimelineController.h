#pragma once
#include "game/battle/direction/camera/CameraTimelineMaster.h"
#include "game/stage/camera/NoiseSet.h"
#include "game/stage/camera/VirtualCameraGroupController.h"

class BattlePerlinNoiseComponent;
class CameraEffectPlayer;
class CameraFixedPoint;
class VirtualCameraFovInitializer;

// Runs the camera of a battle: where it rests, the camera work of each skill, and its shaking.
class CameraTimelineController : public ControllerBase {
public:
  struct FixedPointCameraGroup {
    Define::Timeline::BattleStartCameraKind FixedPointKind{};
    engine::Ref<VirtualCameraFovInitializer> FixedPointCameraFovInitializer;
    engine::Ref<VirtualCameraFovInitializer> FixedPoint2CameraFovInitializer;  // seen in shots only
    FIELDS(FixedPointKind, FixedPointCameraFovInitializer, FixedPoint2CameraFovInitializer)
  };

  void OnInitialization() override;
  void OnShow() override { SwitchCameraWorkController(true); }
  void OnClose() override;
  void NotifyChangeSpeed(float speed) override { Speed = speed; }

  const engine::Ref<engine::CameraBrain>& Brain() const { return _brain; }
  engine::Ref<::CameraEffectPlayer> CameraEffectPlayer() const;
  const engine::Ref<::CameraTimelineMaster>& CameraTimelineMaster() const { return _cameraMaster; }
  const engine::Ref<::NoiseSet>& NoiseSet() const { return _noiseSet; }
  void SetNoiseSet(const engine::Ref<::NoiseSet>& noiseSet) { _noiseSet = noiseSet; }

  // At the start of each wave.
  void SetFixedPointCameraGroup(Define::Timeline::BattleStartCameraKind fixedPointKind);
  const engine::Ref<engine::VirtualCamera>& CurrentFixedPointCamera() const { return _currentFixedPointCamera; }
  const engine::Ref<engine::VirtualCamera>& CurrentFixedPoint2Camera() const { return _currentFixedPoint2Camera; }
  // Where the camera rests, skills will cover the lower part of a tall window, until the next camera work begins.
  void LeaveRoomForSkills() { LeaveRoomBelow(true); }

  // For each skill, in this order.
  CameraSetting GetCameraTimelineSetting(::CameraTimelineMaster::Trigger triggerPuppet,
                                         Define::Puppet::PuppetKind targetKind,
                                         Define::Timeline::DirectionSkillKind skillKind) const;
  CameraTimelineController& SetCameraTimeline(const CameraSetting& setting, bool isAvailableCameraMode);
  void SetLookAtAndFollow(const engine::Ref<engine::Transform>& target, VirtualCameraGroupController::LookAtKind kind);
  ::PuppetFadeParam PuppetFadeParam() const;
  void SetFadeAction(engine::Callback fadeOutAction, engine::Callback fadeInAction,
                     engine::Callback closeUpEndAction = {});
  void SetCameraSlow(const std::vector<PlayableImpactEffect>& settings, float skillCosecutiveTime);
  void Play();
  void Stop();
  // Once for each play; in the next frame when the setting had no camera work.
  engine::Stream<> FinishedSubject() const { return _finishedSubject; }

  void SwitchCameraWorkController(bool active);
  void HideAllVirtualController();

  // Of the camera that is seen now, until StopNoise. The rates are 0…1.
  CameraTimelineController& SetNoise(const std::string& noiseKind, float amplitudeRate, float frequencyRate,
                                     int volume);
  CameraTimelineController& SetNoise(const ::NoiseSet::Noise& noise, float amplitudeRate, float frequencyRate,
                                     int volume);
  virtual CameraTimelineController& StopNoise();
  virtual engine::Ref<BattlePerlinNoiseComponent> GetNoiseComponent(const engine::Ref<engine::VirtualCamera>& vcam);

private:
  engine::Ref<VirtualCameraGroupController> GroupOf(const engine::Ref<VirtualCameraGroupController>& source);
  std::vector<engine::Ref<VirtualCameraFovInitializer>> FixedPointCameras() const;
  void LeaveRoomBelow(bool isLeft);

  engine::Ref<engine::SceneObject> _cameraWorkGroup;
  std::vector<FixedPointCameraGroup> _fixedPointCameraGroup;
  engine::Ref<::CameraTimelineMaster> _cameraMaster;
  engine::Ref<::NoiseSet> _noiseSet;
  engine::Ref<CameraFixedPoint> _fixedPoint;

  engine::Ref<engine::Camera> _battleCamera;
  engine::Ref<engine::CameraBrain> _brain;
  std::map<std::string, engine::Ref<VirtualCameraGroupController>> _controllerDict;  // by the template's name
  engine::Ref<VirtualCameraGroupController> _currentGroupController;
  bool _movesCamera = false;
  engine::Ref<engine::VirtualCamera> _currentFixedPointCamera;
  engine::Ref<engine::VirtualCamera> _currentFixedPoint2Camera;
  std::vector<engine::Ref<BattlePerlinNoiseComponent>> _noiseComponentList;
  engine::Subscriptions _disposer;
  engine::Subject<> _finishedSubject;
  FIELDS_ON(ControllerBase, _cameraWorkGroup, _fixedPointCameraGroup, _cameraMaster, _noiseSet, _fixedPoint)
};
