#pragma once
#include "engine/reflect/Fields.h"

// The motions that a card's costume brings with it.
struct CardBattleMotionMaster {
  std::string Costume3dId;
  std::string BattleMotionGroupId;
  FIELDS(Costume3dId, BattleMotionGroupId)
};
