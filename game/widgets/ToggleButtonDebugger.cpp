/*
 * Holds nothing but the registration of ToggleButtonDebugger as a component.
 */
#include "game/widgets/ToggleButtonDebugger.h"

REGISTER(ToggleButtonDebugger);
