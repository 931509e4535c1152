/*
 * Helpers that place, remove and find the pieces of a puppet, and a ramp that counts frame time
 * for gradual changes.
 */
#include "game/puppet/model/base/Pieces.h"

#include "game/core/SceneObjectExtension.h"

namespace Corvane::Core3d {

void TakeParentLayer(const Ref<engine::SceneObject>& piece) {
  const engine::SceneObject* parent = piece->ParentObject();
  if (parent && parent->Layer() != 0) Framework::SceneObjectExtension::SetLayer(piece, parent->Layer());
}

void RemovePiece(const Ref<engine::Component>& piece) {
  if (piece) engine::DestroyNow(piece->SceneObject());
}

Ref<engine::Transform> FindNode(const Ref<engine::Transform>& root, std::string_view name) {
  if (!root || root->SceneObject()->Name() == name) return root;
  for (engine::Transform* child : root->Children()) {
    if (Ref<engine::Transform> found = FindNode(child, name)) return found;
  }
  return {};
}

bool FrameRamp::Step() {
  // With a duration of 0.25 and frames of 0.1, three steps succeed, giving rates 0.4, 0.8 and 1,
  // and the fourth returns false.
  if (_elapsed > _duration) return false;
  _elapsed += engine::Time::Delta();
  return true;
}

}  // namespace Corvane::Core3d
