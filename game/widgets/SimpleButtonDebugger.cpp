/*
 * Holds nothing but the registration of SimpleButtonDebugger as a component.
 */
#include "game/widgets/SimpleButtonDebugger.h"

REGISTER(SimpleButtonDebugger);
