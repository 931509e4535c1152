/*
 * Registers the line component, which holds texts and has no logic.
 */
#include "game/gacha/popup/GachaOddsText.h"

#include "engine/text/TextGraphic.h"

REGISTER(GachaOddsText);
