/*
 * Registers LoadingScreen, whose declaration is in its header.
 */
#include "game/framework/LoadingScreen.h"

REGISTER(LoadingScreen);
