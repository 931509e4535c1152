/*
 * Registers HelpData, the state that the help window's parts share.
 */
#include "game/services/help/HelpData.h"

REGISTER(HelpData);
