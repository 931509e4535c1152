/*
 * Registers ToggleButtonStyledText, whose behaviour lies in its header and bases.
 */
#include "game/widgets/button/ToggleButtonStyledText.h"

REGISTER(ToggleButtonStyledText);
