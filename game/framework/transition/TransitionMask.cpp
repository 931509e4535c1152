/*
 * Draws the mask kind of transition through a material of its own. Setup takes texture, colour and
 * direction from a setting, and each new range then reaches the shader through the subscription
 * made in Initialization, which therefore has to run first.
 */
#include "game/framework/transition/TransitionMask.h"

#include "engine/render/Material.h"

REGISTER(TransitionMask);

namespace {

const int range = engine::PropertyId("_Range");
const int isInverted = engine::PropertyId("_IsInvert");
const int maskTexture = engine::PropertyId("_MaskTex");

}  // namespace

void TransitionMask::Initialization() {
  // A copy, so that the values set below don't change the material that others may share.
  SetMaterial(engine::Material::Copy(_transitionMaterial));
  // Inverted, the shader counts the covered part, else what is left open.
  _cutoutRange.Subscribe(*this,
                         [this](float covered) { Material()->SetFloat(range, _isInvert ? covered : 1 - covered); });
  _initialized = true;
}

void TransitionMask::SetVisible(bool isVisible) { SceneObject()->SetActive(isVisible); }

void TransitionMask::Setup(const ITransitionSetting& setting) {
  auto* mask = dynamic_cast<const TransitionMaskSetting*>(&setting);
  // Settings of another kind are ignored and leave the material as it was.
  if (!mask) return;
  Material()->SetTexture(maskTexture, mask->MaskTexture());
  Material()->SetColor(mask->Color());
  Material()->SetFloat(isInverted, mask->IsInvert());
  _isInvert = mask->IsInvert();
}

void TransitionMask::SetColor(engine::Color color) { Material()->SetColor(color); }

std::vector<engine::Ref<ITransitionSetting>> TransitionMask::SettingList() const {
  // Builds a new list, because a vector of derived references doesn't convert to one of base
  // references.
  return {_settings.begin(), _settings.end()};
}
