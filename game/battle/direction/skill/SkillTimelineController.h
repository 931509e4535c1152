#pragma once
#include <map>

#include "game/battle/direction/skill/ImpactEffectPlayer.h"
#include "game/battle/direction/tracks/PlayableHudTrack.h"
#include "game/core/define/Timeline.h"
#include "game/framework/component/ControllerBase.h"

class BattleTimeScaleController;
class BattleTimelineAsset;
class CameraTimelineController;
class PlayableSyncBinding;
class TimelineController;

// Puts the timeline of a skill on the director and tells its tracks whom they move and whom they notify.
class SkillTimelineController : public ControllerBase {
public:
  using EventState = Define::Timeline::EventState;
  using EventKind = Define::Timeline::EventKind;
  using SkillKind = Define::Timeline::DirectionSkillKind;
  using ImpactEffects = std::vector<PlayableImpactEffect>;

  engine::Ref<engine::Director> SkillPlayableDirector;
  engine::Ref<::TimelineController> TimelineController;
  // Seconds that the present skill plays.
  float Duration = 0;

  void OnInitialization() override;
  void OnClose() override;

  // For each skill, in this order.
  void SetSkillTimeline(const engine::Ref<BattleTimelineAsset>& timelineAsset,
                        const engine::Ref<CameraTimelineController>& cameraController);
  void SetPlayable(const engine::Ref<BattlePuppet>& puppet, SkillKind skillKind, engine::Vec3 targetPos);
  // Each goes to the clip that is named after its place in the list.
  void SetImpactEffect(const ImpactEffects& impactEffects, Define::Battle::PlayerKind triggerKind);
  void SetCameraShakeNoiseKind(const ImpactEffects& impactEffects);
  float GetSkillTimelineConsecutiveLength() const;
  void SetPlayableHud(const PlayableHudClip::Controller& hud);
  // Without it the clips of the time-scale track do nothing.
  void SetPlayableTimeScale(const engine::Ref<CameraTimelineController>& cameraController,
                            const engine::Ref<BattleTimeScaleController>& timeScaleController, bool isShake);
  // Where the skill is broken off: the acting unit rests, and no impact hangs in the air.
  void EndMotion();
  void PlaySyncMotion(float clipTime, const engine::Ref<BattlePuppet>& puppet, SkillKind skillKind) const;

  engine::Stream<EventState> EventTrigger() const { return _eventTrigger; }
  virtual void NotifierEvent(EventState state) { _eventTrigger.Next(state); }
  // Lets an event end the present skill.
  virtual void AddTimelineEvent(EventState state, EventKind kind) { _skillTimelineEvent[state] = kind; }
  virtual void ClearTimelineEvent() { _skillTimelineEvent.clear(); }
  EventKind GetEventKind(EventState state) const;

private:
  // The time of the timeline in which the acting unit moves.
  struct MotionSync {
    engine::Ref<BattlePuppet> Puppet;
    SkillKind Kind{};
    float Start = 0, End = 0;
    float FadeStart = 0;  // before the end
    bool IsOver = false;
  };

  void ExecuteEvent(EventState state);
  void SetPlayableCameraShake(const engine::Ref<CameraTimelineController>& cameraController, bool hasShake);
  void SetMotion(const engine::Ref<BattlePuppet>& puppet, SkillKind skillKind);
  void SyncMotion(float time);
  void SetTransport(const BattlePuppet& puppet, engine::Vec3 targetPos);
  const std::string& OptionalMotion() const;

  engine::Ref<ImpactEffectMaster> _impactEffectMaster;
  engine::Ref<PlayableSyncBinding> _syncBinding;
  engine::Ref<BattleTimelineAsset> _battleTimelineAsset;
  engine::Subject<EventState> _eventTrigger;
  std::map<EventState, EventKind> _skillTimelineEvent;
  MotionSync _sync;
  ImpactEffectPlayer _impacts{*this};
  FIELDS_ON(ControllerBase, SkillPlayableDirector, _impactEffectMaster, _syncBinding)
};
