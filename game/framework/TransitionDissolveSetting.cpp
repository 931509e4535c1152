/*
 * Holds the REGISTER entry for TransitionDissolveSetting and no function bodies.
 */
#include "game/framework/TransitionDissolveSetting.h"

REGISTER(TransitionDissolveSetting);
