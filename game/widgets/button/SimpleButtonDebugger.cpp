/*
 * Registers the debugger component for simple buttons.
 */
#include "game/widgets/button/SimpleButtonDebugger.h"

REGISTER(SimpleButtonDebugger);
