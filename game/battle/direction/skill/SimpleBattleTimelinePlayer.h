#pragma once
#include "game/battle/direction/PlayableImpactEffect.h"
#include "game/battle/direction/SkillDirectionMaster.h"
#include "game/core/define/Timeline.h"
#include "game/framework/component/ControllerBase.h"
#include "game/stage/camera/CameraSetting.h"

class BackgroundController;
class BattleTimelineAsset;
class PuppetSetup;
class TimelineController;

// Stages a skill of puppets, and knows nothing of a battle's log: picks its timeline, its camera work and its places.
class SimpleBattleTimelinePlayer : public ControllerBase {
public:
  using Puppet = engine::Ref<BattlePuppet>;
  using Puppets = std::vector<Puppet>;

  struct Skill {
    Puppet Trigger;
    Puppets Targets;
    Define::Timeline::DirectionSkillKind Kind{};
    bool IsAvailableCameraMode = false;  // with camera work
    bool IsCounter = false;
    std::string Optional;  // a timeline in place of the unit's own
    int Number = 0;        // among the unit's skills, from 1
  };

  const engine::Ref<::TimelineController>& TimelineController() const { return _timelineController; }
  const CameraSetting& CurrentCameraSetting() const { return _cameraSetting; }
  // It holds the downloaded timelines.
  SimpleBattleTimelinePlayer& SetPuppetSetup(const engine::Ref<PuppetSetup>& puppetSetup);

  // For each skill: this, the others, Play. One whose timeline is missing is skipped to its hit.
  SimpleBattleTimelinePlayer& SetTimeline(Skill skill);
  SimpleBattleTimelinePlayer& SetPuppetFadeAction(engine::Callback fadeoutAction, engine::Callback fadeinAction,
                                                  engine::Callback closeUpEndAction);
  SimpleBattleTimelinePlayer& SetImpactEffect(const SkillDirectionMaster& direction, const Puppets& battlePuppets,
                                              const Puppet& triggerPuppet);
  SimpleBattleTimelinePlayer& SetPraiseVoice(const Puppets& allyPuppetList, bool hasBreak);
  SimpleBattleTimelinePlayer& SetBackgroundFader(const engine::Ref<BackgroundController>& controller);
  // Gives its length in seconds.
  float Play();

  // The downloaded one, else the game's own, else none.
  engine::Ref<BattleTimelineAsset> GetTimelineAssets(const BattlePuppet& trigger, const std::string& optional) const;
  static engine::Ref<BattleTimelineAsset> GetLocalTimelineAsset(const std::string& name);
  // Those of the row that hit somebody. Its "ally" and "rival" are seen from the trigger.
  static std::vector<PlayableImpactEffect> GetPlayableImpactEffects(const SkillDirectionMaster& direction,
                                                                    const Puppets& puppets, const Puppet& trigger);
  static Define::Battle::OccurrencePoint ConvertOccurrecePointUsePlayerKind(Define::Battle::OccurrencePoint point,
                                                                            Define::Battle::PlayerKind playerKind);

private:
  Puppet PriorityTarget() const;
  CameraSetting GetCameraSetting() const;
  engine::Vec3 GetArtsPos() const;
  void SetCameraWorkGroup();

  engine::Ref<::TimelineController> _timelineController;
  engine::Ref<PuppetSetup> _puppetSetup;
  Skill _skill;
  engine::Ref<BattleTimelineAsset> _asset;
  CameraSetting _cameraSetting;
  FIELDS_ON(ControllerBase, _timelineController)
};
