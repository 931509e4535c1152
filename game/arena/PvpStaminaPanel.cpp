/*
 * Registers the panel; its one choice, the kind of stamina, stands in the header.
 */
#include "game/arena/PvpStaminaPanel.h"

REGISTER(PvpStaminaPanel);
