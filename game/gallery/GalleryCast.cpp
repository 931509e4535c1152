#include "game/gallery/GalleryCast.h"

#include "game/gallery/GalleryFigure.h"

REGISTER(GalleryCast);
