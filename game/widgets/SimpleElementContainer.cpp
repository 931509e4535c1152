/*
 * Holds nothing but the registration of SimpleElementContainer as a component.
 */
#include "game/widgets/SimpleElementContainer.h"

REGISTER(SimpleElementContainer);
