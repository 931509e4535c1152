/*
 * Registers the row cell, whose slots IconSelectScroller fills.
 */
#include "game/team/icon/IconRowCell.h"

REGISTER(IconRowCell);
