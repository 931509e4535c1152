#pragma once
#include "engine/reflect/Fields.h"

// The motions and voice of a monster.
struct MonsterBattleMotionMaster {
  std::string UnifiedName;
  std::string BattleMotionGroupId;
  std::string BattleVoiceGroupId;
  FIELDS(UnifiedName, BattleMotionGroupId, BattleVoiceGroupId)
};
