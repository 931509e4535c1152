/*
 * Registers OtherData, which is otherwise complete in its header.
 */
#include "game/services/other/OtherData.h"

REGISTER(OtherData);
