/*
 * Registers a controller whose download step has nothing to do.
 */
#include "game/boot/UpdateLoadingController.h"

REGISTER(UpdateLoadingController);
