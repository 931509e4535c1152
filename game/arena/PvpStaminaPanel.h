#pragma once
#include "game/services/StaminaPanelBase.h"

// What arena battles cost.
class PvpStaminaPanel : public StaminaPanelBase {
protected:
  const UserStaminaData& Stamina() const override;
  FIELDS_ON(StaminaPanelBase)
};
