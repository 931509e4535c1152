/*
 * Answers the shared stamina panel with the quest kind, and adds no fields of its own.
 */
#pragma once
#include "game/services/StaminaPanelBase.h"

// What quests cost.
class QuestStaminaPanel : public StaminaPanelBase {
protected:
  ItemData::StaminaKind Kind() const override { return ItemData::StaminaKind::Quest; }
  FIELDS_ON(StaminaPanelBase)
};
