/*
 * Bobs the icon while it is shown: the tween is built once at initialization, played on show and
 * stopped on hide or close.
 */
#include "game/framework/guide/BreakIcon.h"

#include "game/framework/guide/CommonMessageScreen.h"
#include "game/script/tween/Tween.h"
#include "game/script/ui/MessageAnimations.h"

REGISTER(BreakIcon);

void BreakIcon::OnInitialization() { _tween = ScriptEngine::Bob(_messageScreen->Tween(), *RectTransform()); }

void BreakIcon::OnShow() { _tween->Play(); }

void BreakIcon::Rest() {
  if (_tween) _tween->Stop();
}
