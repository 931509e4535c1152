/*
 * Registers SimpleButtonText, whose behaviour lies in its header and bases.
 */
#include "game/widgets/button/SimpleButtonText.h"

REGISTER(SimpleButtonText);
