/*
 * Registers SimpleButtonTint, which adds only field names to its base.
 */
#include "game/widgets/button/SimpleButtonTint.h"

REGISTER(SimpleButtonTint);
