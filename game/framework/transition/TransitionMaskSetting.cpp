/*
 * Registers the mask's setting, whose code is all in its header.
 */
#include "game/framework/transition/TransitionMaskSetting.h"

REGISTER(TransitionMaskSetting);
