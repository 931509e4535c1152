/*
 * Registers ToggleButtonTint, which adds only field names to its base.
 */
#include "game/widgets/button/ToggleButtonTint.h"

REGISTER(ToggleButtonTint);
