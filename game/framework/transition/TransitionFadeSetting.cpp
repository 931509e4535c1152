/*
 * Registers the fade setting, whose methods are defined in its header.
 */
#include "game/framework/transition/TransitionFadeSetting.h"

REGISTER(TransitionFadeSetting);
