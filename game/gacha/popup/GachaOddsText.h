#pragma once
#include "game/framework/component/CorvaneBehaviour.h"

// The line of one card.
class GachaOddsText : public CorvaneBehaviour {
public:
  engine::Ref<engine::TextGraphic> CardNameText, OddsText;
  FIELDS_ON(CorvaneBehaviour, CardNameText, OddsText)
};
