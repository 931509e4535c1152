/*
 * Registers CardData; the type is plain fields and needs no other code.
 */
#include "game/card/core/CardData.h"

REGISTER(CardData);
