/*
 * Registers the window element, whose default opening and closing merely switch its active state.
 */
#include "game/script/ui/UIWindow.h"

REGISTER(ScriptEngine::UIWindow);
