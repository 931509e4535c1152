#pragma once
#include "game/services/StaminaToolTipComponentBase.h"

// The tooltip of the quest stamina.
class QuestStaminaToolTipComponent : public StaminaToolTipComponentBase {
protected:
  const UserStaminaData& Stamina() const override;
  FIELDS_ON(StaminaToolTipComponentBase)
};
