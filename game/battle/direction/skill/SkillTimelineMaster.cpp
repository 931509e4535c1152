/*
 * Finds the timeline name for a character and a skill kind by folding the kind into a battle
 * motion and taking the first table row that matches both.
 */
#include "game/battle/direction/skill/SkillTimelineMaster.h"

#include "game/core/LogUtility.h"

REGISTER(SkillTimelineMaster);

std::string SkillTimelineMaster::GetSkillTimelineName(Define::Puppet::CharacterKind characterKind,
                                                      Define::Timeline::DirectionSkillKind skillKind) const {
  Define::Puppet::BattleMotion motion = ConvertSkillKind(skillKind);
  for (const TimelineNameTable& row : _skillTimelineTables) {
    if (row.CharacterKind == characterKind && row.BattleMotion == motion) return row.TimelineName;
  }
  LogUtility::LogError("characterKind : " + std::string(engine::NameOf(characterKind)) + " + skillKind : " +
                       std::string(engine::NameOf(skillKind)) + " スキルラインの対応表見つからなかった");
  return "ch01_arts";
}

// Five kinds share three motions, so MultiArts finds the Arts row and Debuff the same row as Buff.
// Any other value is logged and treated as Arts, so the search still has a motion to look for.
Define::Puppet::BattleMotion SkillTimelineMaster::ConvertSkillKind(Define::Timeline::DirectionSkillKind skillKind) {
  using enum Define::Timeline::DirectionSkillKind;
  using Motion = Define::Puppet::BattleMotion;
  switch (skillKind) {
    case Arts:
    case MultiArts:
      return Motion::Arts;
    case Magic:
      return Motion::Magic;
    case Buff:
    case Debuff:
      return Motion::Support;
  }
  LogUtility::LogError("skillKind対応していない　: " + std::to_string(static_cast<int>(skillKind)));
  return Motion::Arts;
}
