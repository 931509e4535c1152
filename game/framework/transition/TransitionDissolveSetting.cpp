/*
 * Registers the dissolve setting, whose methods are defined in its header.
 */
#include "game/framework/transition/TransitionDissolveSetting.h"

REGISTER(TransitionDissolveSetting);
