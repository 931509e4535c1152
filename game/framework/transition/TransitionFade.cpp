/*
 * Applies a fade setting to the image and shows or hides it. Settings of other kinds change
 * nothing.
 */
#include "game/framework/transition/TransitionFade.h"

REGISTER(TransitionFade);

void TransitionFade::SetVisible(bool isVisible) { SceneObject()->SetActive(isVisible); }

void TransitionFade::Setup(const ITransitionSetting& setting) {
  if (dynamic_cast<const TransitionFadeSetting*>(&setting)) Graphic::SetColor(setting.Color());
}

// Keeps the present alpha, since that is the coverage and belongs to UpdateRange.
void TransitionFade::SetColor(engine::Color color) { Graphic::SetColor(color.WithAlpha(Color().A)); }

std::vector<engine::Ref<ITransitionSetting>> TransitionFade::SettingList() const {
  return {_settings.begin(), _settings.end()};
}
