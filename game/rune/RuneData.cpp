/*
 * Registers the data component that holds a card window's runes.
 */
#include "game/rune/RuneData.h"

REGISTER(RuneData);
