/*
 * Colours the particles of both sides when the battle mode changes, each by its side's attribute.
 */
#include "game/stage/events/AdventParticleReceiver.h"

#include "engine/render/Particles.h"

namespace Corvane::BackgroundCore3d {

REGISTER(AdventParticleColorTable);
REGISTER(AdventParticleReceiver);

void AdventParticleReceiver::OnCreate() {
  BindReceive<ChangeBattleModeParam>([this](ChangeBattleModeParam& param) {
    Paint(_allyTarget, param.AllyAttribute);
    Paint(_rivalTarge, param.RivalAttribute);
  });
}

void AdventParticleReceiver::Paint(const engine::Ref<engine::Particles>& target, Attribute attribute) const {
  if (!target || !_colorTable) return;
  const engine::Gradient* gradient = _colorTable->GetGradient(static_cast<int>(attribute));
  // An attribute outside the table has no gradient and hides the effect; a later one with a
  // gradient shows it again. This comes before the material test, so a target without a material
  // is switched too.
  target->SceneObject()->SetActive(gradient != nullptr);
  engine::Ref<engine::Material> material = target->Material();
  if (!gradient || !material) return;
  material->SetColor("_Color", gradient->At(0));
  material->SetColor("_OutlineColor", gradient->At(1));
}

}  // namespace Corvane::BackgroundCore3d
