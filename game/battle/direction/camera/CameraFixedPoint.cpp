/*
 * Registers the asset type, which holds lists of names and no logic.
 */
#include "game/battle/direction/camera/CameraFixedPoint.h"

REGISTER(CameraFixedPoint);
