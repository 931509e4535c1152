/*
 * Puts the mesh and materials of a weapon's chosen look on its renderer. Build first drops the
 * materials of both looks and then makes those of the chosen one, so two sets don't stay built
 * side by side.
 */
#include "game/puppet/model/parts/WeaponElement.h"

#include "engine/render/MeshRenderer.h"

namespace Corvane::Core3d {

REGISTER(WeaponElement);

void BurstWeaponSettingHolder::Clear() {
  ClearAll(MaterialPalette);
  Mesh = {};
}

void BurstWeaponSettingHolder::MaterialDestroy() {
  // The mesh stays, unlike in Clear, because Build runs this just before showing a look.
  for (MaterialSource& source : MaterialPalette) source.Clear(false);
}

void WeaponElement::Show() { Meshes.Renderer->SetEnabled(true); }

void WeaponElement::Hide() { Meshes.Renderer->SetEnabled(false); }

void WeaponElement::Build() {
  Parameter.Fight.MaterialDestroy();
  Parameter.Burst.MaterialDestroy();
  BuildAll(Parameter.Setting().MaterialPalette);
  ChangeMode();
}

void WeaponElement::ChangeMode() {
  Meshes.Renderer->SetMesh(Parameter.Setting().Mesh);
  Meshes.Renderer->SetSharedMaterials(SlotMaterials(Parameter.Setting().MaterialPalette));
}

void WeaponElement::Burst(bool isBurst) {
  Parameter.ChangeMode(BurstOrFight(isBurst));
  // IsBuild asks about the look just chosen, so the mode has to change first.
  IsBuild() ? ChangeMode() : Build();
}

void WeaponElement::OnRemove() {
  Parameter.Fight.Clear();
  Parameter.Burst.Clear();
}

}  // namespace Corvane::Core3d
