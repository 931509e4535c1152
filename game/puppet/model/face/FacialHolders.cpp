/*
 * Hands palette materials to the renderers of a full face's parts, switches them on and off, and
 * aims the eyeballs. Build and SetShown pass from the eye holder to both eyeballs, and from each
 * to its iris and highlight. A part with an empty renderer is passed over.
 */
#include "game/puppet/model/face/FacialHolders.h"

#include "engine/render/MeshRenderer.h"
#include "engine/render/SkinnedRenderer.h"

namespace Corvane::Core3d {

void FacialRendererHolder::Build(const SourcePalette& palette) {
  if (auto renderer = Renderer()) renderer->SetSharedMaterials(SlotMaterials(palette, PaletteNumbers));
}

void FacialRendererHolder::SetShown(bool isShown) {
  if (auto renderer = Renderer()) renderer->SetEnabled(isShown && !Disabled);
}

Ref<engine::Renderer> MeshRendererHolder::Renderer() const { return MeshRenderer; }

Ref<engine::Renderer> SkinnedMeshRendererHolder::Renderer() const { return SkinnedMeshRenderer; }

void EyeballHolder::Build(const SourcePalette& palette) {
  Iris.Build(palette);
  HighLight.Build(palette);
}

void EyeballHolder::SetShown(bool isShown) {
  Iris.SetShown(isShown);
  HighLight.SetShown(isShown);
}

void EyeballHolder::Turn(engine::Vec2 angle) {
  Angle = angle;
  if (Controller) Controller->SetLocalEuler({angle.x, angle.y, 0});
}

void RealisticEyeHolder::Build(const SourcePalette& palette) {
  SkinnedMeshRendererHolder::Build(palette);
  Left.Build(palette);
  Right.Build(palette);
}

void RealisticEyeHolder::SetShown(bool isShown) {
  if (SkinnedMeshRenderer) SkinnedMeshRenderer->SetEnabled(isShown);
  Left.SetShown(isShown);
  Right.SetShown(isShown);
}

void RealisticEyeHolder::AdjustEyeballs() {
  if (!MonoEye) return;
  // Angles above 180 count as negative turns, so 350 becomes -10 and the trims see a look centred
  // on zero.
  auto withSign = [](float degrees) { return degrees > 180 ? degrees - 360 : degrees; };
  engine::Vec3 look = MonoEye->LocalEuler();
  float vertical = VerticalTrim.At(withSign(look.z)), aside = withSign(look.x);
  // Cross-eyed ignores the sideways look: a setting of 10 turns the left eye to 10 and the right
  // to -10, while the vertical trim still applies to both.
  Left.Turn({vertical, IsCrossEyed ? CrossEyed : Left.HorizontalTrim.At(aside)});
  Right.Turn({vertical, IsCrossEyed ? -CrossEyed : Right.HorizontalTrim.At(aside)});
}

}  // namespace Corvane::Core3d
