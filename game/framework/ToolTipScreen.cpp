/*
 * Holds the REGISTER entry for ToolTipScreen and no function bodies.
 */
#include "game/framework/ToolTipScreen.h"

REGISTER(ToolTipScreen);
