#pragma once
#include "game/services/StaminaPanelBase.h"

// What quests cost.
class QuestStaminaPanel : public StaminaPanelBase {
protected:
  const UserStaminaData& Stamina() const override;
  FIELDS_ON(StaminaPanelBase)
};
