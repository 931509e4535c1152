/*
 * Registers the list cell for use; its code is all in the header.
 */
#include "game/story/play/EpisodeSelectionCell.h"

REGISTER(EpisodeSelectionCell);
