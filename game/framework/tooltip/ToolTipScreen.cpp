/*
 * Registers a screen type that adds no behaviour to its base.
 */
#include "game/framework/tooltip/ToolTipScreen.h"

REGISTER(ToolTipScreen);
