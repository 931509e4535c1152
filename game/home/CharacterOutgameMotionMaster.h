#pragma once
#include "engine/reflect/Fields.h"

// How a character moves in menus and in the gacha. The unified name is the character's name in lower case.
struct CharacterOutgameMotionMaster {
  std::string Id;
  std::string UnifiedName;
  std::string StandingIdleMotionAssetName;
  std::string GachaFallingMotionAssetName;
  std::string GachaLandingMotionAssetName;
  std::string GachaResultMotionAssetName;
  std::string GachaResultIdleMotionAssetName;
  std::string WeaponIdleMotionAssetName;
  FIELDS(Id, UnifiedName, StandingIdleMotionAssetName, GachaFallingMotionAssetName, GachaLandingMotionAssetName,
         GachaResultMotionAssetName, GachaResultIdleMotionAssetName, WeaponIdleMotionAssetName)
};
