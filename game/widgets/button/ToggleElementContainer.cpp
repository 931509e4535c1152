/*
 * Registers ToggleElementContainer, which takes its behaviour from the container template.
 */
#include "game/widgets/button/ToggleElementContainer.h"

REGISTER(ToggleElementContainer);
