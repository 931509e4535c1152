/*
 * Holds nothing but the registration of ToggleElementContainer as a component.
 */
#include "game/widgets/ToggleElementContainer.h"

REGISTER(ToggleElementContainer);
