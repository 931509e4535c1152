/*
 * Holds nothing but the registration of ToggleButtonStyledText as a component.
 */
#include "game/widgets/ToggleButtonStyledText.h"

REGISTER(ToggleButtonStyledText);
