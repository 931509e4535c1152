/*
 * Registers the asset type whose lights serve as templates for copies.
 */
#include "game/stage/LightStore.h"

REGISTER(LightStore);
