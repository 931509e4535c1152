/*
 * Chooses which of the player's staminas a kind refers to: Quest gives QuestStamina, any other
 * value PvpStamina.
 */
#include "game/services/item/ItemData.h"

#include "game/data/DataManager.h"
#include "game/data/UserDataHolder.h"
#include "game/framework/Common.h"

REGISTER(ItemData);

const UserStaminaData& ItemData::StaminaOf(StaminaKind kind) {
  UserDataHolder& user = Common::Data().User();
  if (kind == StaminaKind::Quest) return user.QuestStamina;
  return user.PvpStamina;
}
