#pragma once
#include "game/services/StaminaToolTipComponentBase.h"

// The tooltip of the arena stamina.
class PvpStaminaToolTipComponent : public StaminaToolTipComponentBase {
protected:
  const UserStaminaData& Stamina() const override;
  FIELDS_ON(StaminaToolTipComponentBase)
};
