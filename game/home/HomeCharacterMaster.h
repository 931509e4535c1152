#pragma once
#include "engine/reflect/Fields.h"

// How a character stands in the home world. The unified name is the character's name in lower case.
struct HomeCharacterMaster {
  std::string Id;
  std::string UnifiedName;
  std::string HomeSeasonId;  // "always": for seasons without a row of their own
  std::string IdleMotionAssetName;
  std::string FacialMotionAssetName;
  std::string LeftHandProp;
  std::string RightHandProp;
  FIELDS(Id, UnifiedName, HomeSeasonId, IdleMotionAssetName, FacialMotionAssetName, LeftHandProp, RightHandProp)
};
