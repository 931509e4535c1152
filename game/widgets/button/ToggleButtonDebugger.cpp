/*
 * Registers ToggleButtonDebugger, whose behaviour comes from the ButtonDebugger template.
 */
#include "game/widgets/button/ToggleButtonDebugger.h"

REGISTER(ToggleButtonDebugger);
