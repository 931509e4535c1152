/*
 * Registers the asset type, whose switches and defaults all stand in the header.
 */
#include "game/home/ProgressStatus.h"

REGISTER(ProgressStatus);
