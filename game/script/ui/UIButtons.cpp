/*
 * Registers the three button elements, which layouts create by name.
 */
#include "game/script/ui/UIButtons.h"

REGISTER(ScriptEngine::UITouchButton);
REGISTER(ScriptEngine::UIToggleButton);
REGISTER(ScriptEngine::UIButton);
