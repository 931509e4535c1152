/*
 * Registers LoadingScreen, whose behaviour is all inline in its class.
 */
#include "game/framework/loading/LoadingScreen.h"

REGISTER(LoadingScreen);
