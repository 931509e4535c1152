/*
 * Registers LoginBonusData, whose fields are declared in the header.
 */
#include "game/services/login/LoginBonusData.h"

REGISTER(LoginBonusData);
