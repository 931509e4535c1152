#pragma once
#include "game/battle/direction/PlayableImpactEffect.h"
#include "game/battle/direction/SteppedTimelineController.h"
#include "game/battle/direction/tracks/PlayableHudTrack.h"
#include "game/stage/camera/CameraTimelineController.h"

class BackgroundController;
class BattleSoundTimelineController;
class BattleTimelineAsset;
class MotionEffectController;
class SkillTimelineController;

// The hub through which a skill plays: its timeline, its sounds and its camera work, all at the battle's speed.
class TimelineController : public SteppedTimelineController {
public:
  using EventState = Define::Timeline::EventState;
  using SkillKind = Define::Timeline::DirectionSkillKind;
  using Asset = engine::Ref<BattleTimelineAsset>;
  using Puppet = engine::Ref<BattlePuppet>;

  // Ready once it has looked for the camera's template.
  void OnInitialization() override;
  void OnShow() override;
  void OnClose() override;

  // What the tracks say while a skill plays.
  engine::Stream<EventState> SkillTimelineEventTrigger() const;
  void NotifierSkillTimelineEvent(EventState state);
  // Once for each skill, when it and its camera work are over; for a skipped one in the next frame.
  engine::Stream<> OnFinishedAsObserverable() const { return _onFinishedSubject; }
  float SkillTimelineDuration() const;

  void Play();
  // The skill's time is over; its camera work still ends by itself.
  void Stop() override;
  // Both end at once, wherever they are.
  void BreakOff();
  // In place of Play, for a skill without targets.
  void ForceSkipNotifier();
  // The same for one without a timeline, whose hit is still told.
  void SkipToHit();

  // The camera. Without its template these give none and do nothing.
  engine::Ref<engine::VirtualCamera> CurrentFixedPointCamera() const;
  engine::Ref<::CameraEffectPlayer> CameraEffectPlayer() const;
  engine::Ref<::CameraTimelineMaster> CameraTimelineMaster() const;
  ::PuppetFadeParam PuppetFadeParam() const;
  void SetFixedPointCameraGroup(Define::Timeline::BattleStartCameraKind fixedPointKind);
  void LeaveRoomForSkills();
  void SwitchCameraWorkController(bool active);
  CameraSetting GetCameraTimelineSetting(const BattlePuppet& triggerPuppet, Define::Puppet::PuppetKind targetKind,
                                         SkillKind skillKind) const;

  // The set-up of a skill, in this order.
  void SetSkillTimeline(const Asset& timelineAsset);
  void SetCameraTimeline(const CameraSetting& setting, bool isAvailableCameraMode);
  void SetLookAtAndFollow(const engine::Ref<engine::Transform>& target, VirtualCameraGroupController::LookAtKind kind);
  void SetSkillPlayable(const Puppet& puppet, SkillKind skillKind, engine::Vec3 targetPos);
  void SetMotionEffectPlayable(const Asset& timelineAsset, const Puppet& puppet);
  void SetSoundTimeline(const Asset& timelineAsset, const Puppet& puppet, SkillKind skillKind, int skillNumber,
                        bool isCounter);
  void SetPuppetFadeAction(engine::Callback fadeOutAction, engine::Callback fadeInAction,
                           engine::Callback closeUpEndAction);
  void SetImpactEffect(const std::vector<PlayableImpactEffect>& settings, Define::Battle::PlayerKind triggerKind);
  void SetPraiseVoice(const std::vector<Puppet>& allyPuppetList, bool hasBreak);
  void SetPlayableHud(const PlayableHudClip::Controller& hud);
  void SetBackgroundFader(const engine::Ref<BackgroundController>& controller);

private:
  double PlayLength() const override { return SkillTimelineDuration(); }
  void Step(double seconds) override;
  engine::Routine LoadCameraTimeline();
  std::vector<engine::Ref<ControllerBase>> Parts() const;

  engine::Ref<SkillTimelineController> _skillTimelineController;
  engine::Ref<BattleSoundTimelineController> _soundTimelineController;
  engine::Ref<MotionEffectController> _motionEffectController;
  engine::Ref<CameraTimelineController> _cameraTimelineController;
  engine::Subject<> _skillTimelineFinished, _onFinishedSubject;
  engine::SubscriptionSlot _finish;
  FIELDS_ON(SteppedTimelineController, _skillTimelineController, _soundTimelineController, _motionEffectController)
};
