/*
 * Registers the controller that the transition loading window initializes, nothing more.
 */
#include "game/framework/loading/TransitionLoadingController.h"

REGISTER(TransitionLoadingController);
