/*
 * Registers the workshop's data component, which has no logic of its own.
 */
#include "game/rune/craft/RuneCraftData.h"

REGISTER(RuneCraftData);
