/*
 * Registers the asset type whose cameras serve as templates for copies.
 */
#include "game/stage/CameraStore.h"

REGISTER(CameraStore);
