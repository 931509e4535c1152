/*
 * Shows, hides, dresses and moves one mesh according to the part's kind. Show, Hide and the
 * display switches all end in the virtual SetShown, and only Show asks whether the part is to be
 * kept hidden.
 */
#include "game/puppet/model/parts/PuppetPart.h"

#include "engine/animation/ClipPlayer.h"
#include "engine/render/MeshRenderer.h"
#include "engine/render/SkinnedRenderer.h"
#include "game/puppet/model/base/Pieces.h"
#include "game/puppet/model/motion/MotionController.h"
#include "game/puppet/model/swing/SwingDynamicBone.h"

namespace Corvane::Core3d {

void PuppetPart::Show() {
  if (!_disableDisplay) SetShown(true);
}

void PuppetPart::EnableDisplay() {
  // Must be cleared first, or Show would do nothing.
  _disableDisplay = false;
  Show();
}

void PuppetPart::DisableDisplay() {
  _disableDisplay = true;
  Hide();
}

void PuppetPart::SetShown(bool isShown) {
  if (IsSuspend()) {
    // Everything below the object goes with it, whereas the other kinds switch only their renderer
    // and keep the object active.
    SceneObject()->SetActive(isShown);
  } else if (MeshObject) {
    MeshObject->SetEnabled(isShown);
  }
}

Ref<engine::Mesh> PuppetPart::GetMesh() const {
  if (auto skinned = engine::As<engine::SkinnedRenderer>(MeshObject)) return skinned->Mesh();
  auto rigid = engine::As<engine::MeshRenderer>(MeshObject);
  // None when there is no mesh object or it is of neither kind.
  return rigid ? rigid->Mesh() : nullptr;
}

void PuppetPart::SetMaterials(MaterialList materials) {
  if (MeshObject) MeshObject->SetSharedMaterials(std::move(materials));
}

PuppetPart& PuppetPart::InitializationForSwingBone() {
  if (!IsSwing()) return *this;
  for (auto& bone : Living(SwingBones)) bone->Initialize(SceneObject()->Id());
  return *this;
}

PuppetPart& PuppetPart::PlayAnimation() {
  if (!IsAnimation() || !Clip) return *this;
  // The clip's name serves as its tag, and StopAnimation relies on the same name.
  Animation().AddClip(Clip, Clip->Name());
  Animation().Play(Clip->Name());
  return *this;
}

PuppetPart& PuppetPart::StopAnimation() {
  if (IsAnimation() && Clip) Animation().Stop(Clip->Name());
  return *this;
}

engine::ClipPlayer& PuppetPart::Animation() { return ProvideClipPlayer(*SceneObject()); }

}  // namespace Corvane::Core3d
