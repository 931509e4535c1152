/*
 * Only registers the class, whose behaviour sits in its header.
 */
#include "game/battle/hud/select/SkillTargetUnitButton.h"

REGISTER(SkillTargetUnitButton);
