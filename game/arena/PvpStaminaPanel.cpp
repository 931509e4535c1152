#include "game/arena/PvpStaminaPanel.h"

#include "game/data/DataManager.h"
#include "game/data/UserDataHolder.h"
#include "game/framework/Common.h"

REGISTER(PvpStaminaPanel);

const UserStaminaData& PvpStaminaPanel::Stamina() const { return Common::Data().User().PvpStamina; }
