/*
 * Registers the controller, whose one method of its own is empty.
 */
#include "game/data/PlayerStatusController.h"

REGISTER(PlayerStatusController);
