/*
 * Registers the exchange's shared data, whose state is declared in the header.
 */
#include "game/card/exchange/CardExchangeData.h"

REGISTER(CardExchangeData);
