/*
 * Points the base class's tooltip at the player's PvpStamina, by reference, so no copy is kept
 * here.
 */
#include "game/arena/PvpStaminaToolTipComponent.h"

#include "game/data/DataManager.h"
#include "game/data/UserDataHolder.h"
#include "game/framework/Common.h"

REGISTER(PvpStaminaToolTipComponent);

const UserStaminaData& PvpStaminaToolTipComponent::Stamina() const { return Common::Data().User().PvpStamina; }
