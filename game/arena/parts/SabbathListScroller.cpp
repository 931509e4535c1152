/*
 * Registers the arena's scroller, whose behaviour comes from FilledScroller.
 */
#include "game/arena/parts/SabbathListScroller.h"

REGISTER(SabbathListScroller);
