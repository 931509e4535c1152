/*
 * Narrows the general stamina panel to the Pvp kind, leaving the rest to its base.
 */
#pragma once
#include "game/services/StaminaPanelBase.h"

// What arena battles cost.
class PvpStaminaPanel : public StaminaPanelBase {
protected:
  ItemData::StaminaKind Kind() const override { return ItemData::StaminaKind::Pvp; }
  FIELDS_ON(StaminaPanelBase)
};
