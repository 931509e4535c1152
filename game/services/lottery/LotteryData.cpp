/*
 * Registers LotteryData, whose fields are declared in the header.
 */
#include "game/services/lottery/LotteryData.h"

REGISTER(LotteryData);
