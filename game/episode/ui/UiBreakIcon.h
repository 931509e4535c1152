#pragma once
#include "game/episode/ui/EpisodeElement.h"
#include "game/script/ui/UIGraphics.h"

namespace Corvane::EpisodeEngine {

// The bobbing mark behind a text that waits for a tap.
class UiBreakIcon : public EpisodeElement<ScriptEngine::UIImage> {
public:
  void Show();
  void Hide();

private:
  ScriptEngine::TweenPtr _tween;
  FIELDS_ON(UIImage)
};

}  // namespace Corvane::EpisodeEngine
