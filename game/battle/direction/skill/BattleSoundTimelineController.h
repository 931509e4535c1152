#pragma once
#include "game/core/define/Timeline.h"
#include "game/framework/component/ControllerBase.h"

class BattlePuppet;
class BattleTimelineAsset;

// The sounds of a skill, with the voices of who acts and of who praises her.
class BattleSoundTimelineController : public ControllerBase {
public:
  using Puppets = std::vector<engine::Ref<BattlePuppet>>;

  // The hub moves it along with the skill.
  const engine::Ref<engine::Director>& Director() const { return _director; }

  // Both before the skill plays, in this order. The number is the skill's place among those of the unit, from 1.
  void SetPlayable(const BattleTimelineAsset& timelineAsset, const engine::Ref<BattlePuppet>& puppet,
                   Define::Timeline::DirectionSkillKind skillKind, int skillNumber, bool isCounter);
  // One of the others praises an ally's buff, and her attack that fells somebody.
  void SetPraiseVoice(const Puppets& allyPuppetList, bool hasBreak);

  std::string GetSkillExecuteVoiceLocation(bool isCounter) const;
  void SetPraiseVoicLocation(const std::string& location);

private:
  void SetPraiseVoice(const Puppets& allyPuppetList, const char* prefix);

  engine::Ref<engine::Director> _director;
  engine::Ref<BattlePuppet> _currentPuppet;
  Define::Timeline::DirectionSkillKind _currentSkillKind{};
  int _currentSkillNumber = 0;
  FIELDS_ON(ControllerBase, _director)
};
