/*
 * Registers SimpleElementContainer, which takes its behaviour from the container template.
 */
#include "game/widgets/button/SimpleElementContainer.h"

REGISTER(SimpleElementContainer);
