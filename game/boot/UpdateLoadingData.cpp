/*
 * Registers the component that carries the download's progress and count.
 */
#include "game/boot/UpdateLoadingData.h"

REGISTER(UpdateLoadingData);
