/*
 * Holds nothing but the registration of DropdownButton as a component.
 */
#include "game/widgets/DropdownButton.h"

REGISTER(DropdownButton);
