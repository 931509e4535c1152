/*
 * Registers the data asset from which pages pick members by index.
 */
#include "game/gallery/GalleryCast.h"

REGISTER(GalleryCast);
