/*
 * Registers the two concrete skeleton components, for the world and for the user interface.
 */
#include "game/episode/skeleton/UiSkeleton.h"

REGISTER(UiSkeletonAnimation);
REGISTER(UiSkeletonGraphic);
