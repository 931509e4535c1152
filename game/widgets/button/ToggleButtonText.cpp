/*
 * Registers ToggleButtonText, whose behaviour lies in its header and bases.
 */
#include "game/widgets/button/ToggleButtonText.h"

REGISTER(ToggleButtonText);
