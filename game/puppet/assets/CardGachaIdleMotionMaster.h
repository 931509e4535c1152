#pragma once
#include "engine/reflect/Fields.h"

// How the character of a card stands and looks after the gacha.
struct CardGachaIdleMotionMaster {
  std::string CardId;
  std::string StandingIdleMotionAssetName;
  std::string FacialExpressions;
  FIELDS(CardId, StandingIdleMotionAssetName, FacialExpressions)
};
