/*
 * Hands the shared stamina tooltip the current user's quest stamina, as a reference into the user
 * data.
 */
#include "game/quest/QuestStaminaToolTipComponent.h"

#include "game/data/DataManager.h"
#include "game/data/UserDataHolder.h"
#include "game/framework/Common.h"

REGISTER(QuestStaminaToolTipComponent);

const UserStaminaData& QuestStaminaToolTipComponent::Stamina() const { return Common::Data().User().QuestStamina; }
