/*
 * Registers the asset that holds the tutorial's download lists.
 */
#include "game/boot/TutorialAssetResources.h"

REGISTER(TutorialAssetResources);
