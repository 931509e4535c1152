/*
 * Registers the dropdown's button, which behaves just as ChoiceButton does.
 */
#include "game/widgets/choice/DropdownButton.h"

REGISTER(DropdownButton);
