/*
 * Registers the type whose selection and conversion table the exchange's parts share.
 */
#include "game/rune/exchange/RuneExchangeData.h"

REGISTER(RuneExchangeData);
