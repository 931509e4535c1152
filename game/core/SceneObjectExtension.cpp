/*
 * Sets the layer on the object itself, then recurses depth-first through the children of its
 * transform; the reference is dereferenced at once, so it must not be null.
 */
#include "game/core/SceneObjectExtension.h"

namespace Corvane::Framework::SceneObjectExtension {

void SetLayer(const engine::Ref<engine::SceneObject>& object, int layer) {
  object->SetLayer(layer);
  for (engine::Transform* child : object->TransformPointer()->Children()) SetLayer(child->SceneObject(), layer);
}

}  // namespace Corvane::Framework::SceneObjectExtension
