#pragma once
#include "engine/reflect/Fields.h"

// The motions and voices of a character in battle. The unified name is the character's name in lower case.
struct CharacterBattleMotionMaster {
  std::string UnifiedName;
  std::string BattleMotionGroupId;
  std::string BattleVoiceGroupId;
  std::string ZombieBattleVoiceGroupId;
  FIELDS(UnifiedName, BattleMotionGroupId, BattleVoiceGroupId, ZombieBattleVoiceGroupId)
};
