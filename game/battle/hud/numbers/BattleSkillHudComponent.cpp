/*
 * Registers the component; its own code is one inline getter.
 */
#include "game/battle/hud/numbers/BattleSkillHudComponent.h"

#include "game/widgets/picture/ImageLoader.h"

REGISTER(BattleSkillHudComponent);
