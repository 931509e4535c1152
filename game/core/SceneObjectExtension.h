#pragma once
#include "engine/object/SceneObject.h"
#include "game/core/fwd.h"

namespace Corvane::Framework::SceneObjectExtension {

// Of the object and everything below it.
void SetLayer(const engine::Ref<engine::SceneObject>& object, int layer);

}  // namespace Corvane::Framework::SceneObjectExtension
