#pragma once
#include "engine/object/SceneObject.h"
#include "game/core/fwd.h"

namespace Corvane::Framework::ComponentExtension {

// The first T on the component's object; none for a component that is gone.
template <class T, class C>
engine::Ref<T> GetComponentSafe(const engine::Ref<C>& component) {
  return component ? component->SceneObject()->template Get<T>() : engine::Ref<T>();
}

}  // namespace Corvane::Framework::ComponentExtension
