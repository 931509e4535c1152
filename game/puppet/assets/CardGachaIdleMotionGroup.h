#pragma once
#include "engine/reflect/Fields.h"

// The motion of a card's character after the gacha, and its face meanwhile.
struct CardGachaIdleMotionGroup {
  std::string CardId;
  std::string StandingIdle;
  std::string FacialExpressions;
  FIELDS(CardId, StandingIdle, FacialExpressions)
};
