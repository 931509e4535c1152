/*
 * Holds the REGISTER entry for TransitionMaskSetting and no function bodies.
 */
#include "game/framework/TransitionMaskSetting.h"

REGISTER(TransitionMaskSetting);
