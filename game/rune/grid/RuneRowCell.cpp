/*
 * Only registers the row cell; its fields are in the header.
 */
#include "game/rune/grid/RuneRowCell.h"

#include "game/rune/grid/RuneColumnCell.h"

REGISTER(RuneRowCell);
