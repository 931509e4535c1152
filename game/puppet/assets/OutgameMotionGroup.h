#pragma once
#include "engine/reflect/Fields.h"

// The motions of one character outside of battles, by name.
struct OutgameMotionGroup {
  std::string Id;
  std::string UnifiedName;
  std::string StandingIdle;
  std::string GachaFalling;
  std::string GachaLanding;
  std::string GachaResult;
  std::string GachaResultIdle;
  std::string WeaponIdle;
  FIELDS(Id, UnifiedName, StandingIdle, GachaFalling, GachaLanding, GachaResult, GachaResultIdle, WeaponIdle)
};
