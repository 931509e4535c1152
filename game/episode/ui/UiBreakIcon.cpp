/*
 * Shows and hides the break icon; a single bobbing tween is built at the first Show and played
 * again at later ones.
 */
#include "game/episode/ui/UiBreakIcon.h"

#include "game/script/ui/MessageAnimations.h"

namespace Corvane::EpisodeEngine {

REGISTER(UiBreakIcon);

void UiBreakIcon::Show() {
  if (!_tween) _tween = ScriptEngine::Bob(Engine().Tween(), *RectTransform());
  _tween->Play();
  SetActive(true);
}

void UiBreakIcon::Hide() {
  if (_tween) _tween->Stop();
  SetActive(false);
}

}  // namespace Corvane::EpisodeEngine
