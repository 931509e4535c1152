/*
 * Holds nothing but the registration of SimpleButtonText as a component.
 */
#include "game/widgets/SimpleButtonText.h"

REGISTER(SimpleButtonText);
