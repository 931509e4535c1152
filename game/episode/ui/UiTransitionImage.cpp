/*
 * Writes all four values to the Transition beside the image, so nothing of an earlier transition
 * remains; ResetTransition goes the same way with zeros and no texture.
 */
#include "game/episode/ui/UiTransitionImage.h"

namespace Corvane::EpisodeEngine {

REGISTER(UiTransitionImage);

void UiTransitionImage::SetTransition(const engine::Ref<engine::Texture>& ruleTexture, bool isReversed, float strength,
                                      float ratio) {
  Transition().SetRuleTexture(ruleTexture);
  Transition().SetIsReversed(isReversed);
  Transition().SetStrength(strength);
  Transition().SetRatio(ratio);
}

}  // namespace Corvane::EpisodeEngine
