/*
 * Holds nothing but the registration of SimpleButtonStyledText as a component.
 */
#include "game/widgets/SimpleButtonStyledText.h"

REGISTER(SimpleButtonStyledText);
