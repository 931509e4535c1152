#pragma once
#include "game/core/EasingUtility.h"
#include "game/framework/component/ControllerBase.h"

struct PlayableImpactEffect;

// How bystanders fade while the camera would cut through them.
struct PuppetFadeParam {
  float OutDuration = 0;
  EasingUtility::EasingKind OutEasing{};
  float InDuration = 0;
  EasingUtility::EasingKind InEasing{};
};

// The camera work of a skill: the shots of the director on its object. It moves that director by hand, as fast as the
// battle runs and slower while the hits land.
class VirtualCameraGroupController : public ControllerBase {
public:
  enum class LookAtKind { User, Target };
  using Cameras = std::vector<engine::Ref<engine::VirtualCamera>>;
  // A resting camera of the battle, and the names of the shots that show it.
  struct FixedPoint {
    engine::Ref<engine::VirtualCamera> Camera;
    std::vector<std::string> ShotNames;
  };

  Cameras LookAtSkillUserCameraList;
  Cameras LookAtSkillTargetCameraList;

  void OnInitialization() override;
  void NotifyChangeSpeed(float speed) override { Speed = speed; }

  // These four before each play, Setup first. Without `isAvailableCameraMode` it runs its time but moves no camera.
  void Setup(const FixedPoint& first, const FixedPoint& second, bool isAvailableCameraMode);
  VirtualCameraGroupController& SetLookAtAndFollow(const engine::Ref<engine::Transform>& target, LookAtKind kind);
  void SetFadeAction(engine::Callback fadeOutAction, engine::Callback fadeInAction,
                     engine::Callback closeUpEndAction = {});
  // Stretches its part for the hits over those of the skill, or over their effect.
  void SetCameraSlow(const std::vector<PlayableImpactEffect>& settings, float skillCosecutiveTime);

  void SetLookAt(const engine::Ref<engine::Transform>& target, LookAtKind kind);
  void SetFollow(const engine::Ref<engine::Transform>& target, LookAtKind kind);
  // That of the last Setup, and as the timeline has it now.
  const ::PuppetFadeParam& PuppetFadeParam() const { return _puppetFadeParam; }
  ::PuppetFadeParam GetPuppetFadeParam() const;

  void Play();
  void Stop();
  bool IsPlaying() const;
  engine::Stream<> StopSubject() const { return _stopSubject; }

private:
  void Step();
  void BindShots(engine::Track& track, const FixedPoint& fixedPoint);
  engine::TimelineClip* FadeClip(const char* name) const;

  engine::Ref<engine::Director> _director;
  Cameras _followSkillUserCameraList;
  Cameras _followSkillTargetCameraList;
  engine::Ref<engine::CameraBrain> _brain;
  ::PuppetFadeParam _puppetFadeParam;
  EasingUtility::EasingKind _fadeoutEaseKind = EasingUtility::EasingKind::EaseInOutQuart;
  EasingUtility::EasingKind _fadeinEaseKind = EasingUtility::EasingKind::EaseInOutQuart;
  bool _isAvailableCameraMode = false;
  double _slowStart = 0;
  double _slowEnd = 0;
  float _slowSpeed = 0;                            // stays from skill to skill until an effect gives another
  std::vector<std::string> _fixedPointReferences;  // what the last Setup has put into the director's table
  engine::SubscriptionSlot _effectPreload;
  engine::Subject<> _stopSubject;
  FIELDS_ON(ControllerBase, LookAtSkillUserCameraList, _followSkillUserCameraList, LookAtSkillTargetCameraList,
            _followSkillTargetCameraList, _fadeoutEaseKind, _fadeinEaseKind)
};
