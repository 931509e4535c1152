/*
 * Registers the quest stamina panel; its behaviour sits in the header and base class.
 */
#include "game/quest/QuestStaminaPanel.h"

REGISTER(QuestStaminaPanel);
