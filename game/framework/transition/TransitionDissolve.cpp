/*
 * Draws a cover through a material whose properties come from a setting. Initialization must run
 * before Setup, SetColor and UpdateRange, which write to the material it installs. Setup also
 * keeps the free range, from which UpdateRange works out when touches pass.
 */
#include "game/framework/transition/TransitionDissolve.h"

#include "engine/render/Material.h"

REGISTER(TransitionDissolve);

void TransitionDissolve::Initialization() {
  // The effect writes to a copy, so the values of a transition do not end up in
  // _transitionMaterial.
  SetMaterial(engine::Material::Copy(_transitionMaterial));
  _initialized = true;
}

void TransitionDissolve::SetVisible(bool isVisible) { SceneObject()->SetActive(isVisible); }

// With a free range of 0.4 the limit is (1 + 0.4) / 2 = 0.7: touches are taken above that coverage
// and pass at or below it. A free range of 0 takes them throughout.
void TransitionDissolve::UpdateRange(float range) {
  static const int property = engine::PropertyId("_Range");
  Material()->SetFloat(property, range);
  // Half of the page can be seen: whoever knows the way need not wait for the rest.
  SetTakesTouches(_freeRange <= 0 || range > (1 + _freeRange) / 2);
}

void TransitionDissolve::Setup(const ITransitionSetting& setting) {
  auto* dissolve = dynamic_cast<const TransitionDissolveSetting*>(&setting);
  if (!dissolve) return;
  engine::Material& material = *Material();
  material.SetTexture("_MaskTex", dissolve->MaskTexture());
  material.SetInt("_IsHFlip", dissolve->IsHFlip());
  material.SetInt("_IsVFlip", dissolve->IsVFlip());
  material.SetInt("_IsCutOff", dissolve->IsCutoff());
  material.SetInt("_IsAlphaBlend", dissolve->IsAlphaBlend());
  material.SetFloat("_CutOffRange", dissolve->CutoffRange());
  material.SetFloat("_FreeRange", dissolve->FreeRange());
  _freeRange = dissolve->FreeRange();
}

void TransitionDissolve::SetColor(engine::Color color) { Material()->SetColor(color); }

std::vector<engine::Ref<ITransitionSetting>> TransitionDissolve::SettingList() const {
  return {_settings.begin(), _settings.end()};
}
