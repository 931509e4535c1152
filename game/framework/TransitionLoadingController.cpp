/*
 * Holds the REGISTER entry for TransitionLoadingController and no function bodies.
 */
#include "game/framework/TransitionLoadingController.h"

REGISTER(TransitionLoadingController);
