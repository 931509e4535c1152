/*
 * Steers the Transition that sits beside the image. SetTransition prepares the texture, direction,
 * strength and ratio, and UpdateTransition then moves the ratio alone.
 */
#pragma once
#include "game/script/ui/Transition.h"
#include "game/script/ui/UIGraphics.h"

namespace Corvane::EpisodeEngine {

// A cover over a layer.
class UiTransitionImage : public ScriptEngine::UIImage {
public:
  // Looked up at each call; the image keeps no reference of its own.
  ScriptEngine::Transition& Transition() const { return Beside<ScriptEngine::Transition>(); }
  void SetTransition(const engine::Ref<engine::Texture>& ruleTexture, bool isReversed, float strength, float ratio);
  void UpdateTransition(float ratio) { Transition().SetRatio(ratio); }
  void ResetTransition() { SetTransition({}, false, 0, 0); }
  FIELDS_ON(UIImage)
};

}  // namespace Corvane::EpisodeEngine
