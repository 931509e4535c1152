#include "game/quest/QuestStaminaPanel.h"

#include "game/data/DataManager.h"
#include "game/data/UserDataHolder.h"
#include "game/framework/Common.h"

REGISTER(QuestStaminaPanel);

const UserStaminaData& QuestStaminaPanel::Stamina() const { return Common::Data().User().QuestStamina; }
