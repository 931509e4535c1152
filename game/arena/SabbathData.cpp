/*
 * Registers the arena's data, which has no code beyond its fields.
 */
#include "game/arena/SabbathData.h"

REGISTER(SabbathData);
