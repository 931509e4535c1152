#pragma once
#include "engine/files/Resources.h"
#include "game/core/define/Puppet.h"
#include "game/core/define/Timeline.h"

// Skill timelines by character. Battles take their names from the motion groups instead.
class SkillTimelineMaster : public engine::DataAsset {
public:
  struct TimelineNameTable {
    std::string TimelineName;
    Define::Puppet::CharacterKind CharacterKind = Define::Puppet::CharacterKind::Iroha;
    Define::Puppet::BattleMotion BattleMotion{};
    FIELDS(TimelineName, CharacterKind, BattleMotion)
  };

  // "ch01_arts", with an error line, without a row.
  std::string GetSkillTimelineName(Define::Puppet::CharacterKind characterKind,
                                   Define::Timeline::DirectionSkillKind skillKind) const;
  static Define::Puppet::BattleMotion ConvertSkillKind(Define::Timeline::DirectionSkillKind skillKind);

private:
  std::vector<TimelineNameTable> _skillTimelineTables;
  FIELDS(_skillTimelineTables)
};
