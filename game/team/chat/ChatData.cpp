/*
 * Registers ChatData with REGISTER; its fields are all in the header.
 */
#include "game/team/chat/ChatData.h"

REGISTER(ChatData);
