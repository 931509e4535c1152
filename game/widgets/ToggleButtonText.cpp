/*
 * Holds nothing but the registration of ToggleButtonText as a component.
 */
#include "game/widgets/ToggleButtonText.h"

REGISTER(ToggleButtonText);
