/*
 * Registers the chat's data class, which defines no methods of its own.
 */
#include "game/team/ChatData.h"

REGISTER(ChatData);
