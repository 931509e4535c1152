/*
 * Only registers the loading screen; what it does is in its header.
 */
#include "game/debug/samples/framework/SampleLoadingScreen.h"

REGISTER(SampleLoadingScreen);
