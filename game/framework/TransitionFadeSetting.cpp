/*
 * Holds the REGISTER entry for TransitionFadeSetting and no function bodies.
 */
#include "game/framework/TransitionFadeSetting.h"

REGISTER(TransitionFadeSetting);
