#pragma once
#include "engine/object/SceneObject.h"

namespace engine {

namespace detail {
struct Placement {
  Transform* Parent = nullptr;
  bool KeepsWorld = false;
  const Vec3* Position = nullptr;  // in the world; with Rotation
  const Quat* Rotation = nullptr;
};
Component* CloneComponent(Component& source, const Placement& placement);
SceneObject* CloneObject(SceneObject& source, const Placement& placement);

template <class T>
Ref<T> CloneAt(T& source, const Placement& placement) {
  if constexpr (std::is_base_of_v<SceneObject, T>) {
    return CloneObject(source, placement);
  } else {
    return static_cast<T*>(CloneComponent(source, placement));
  }
}
}  // namespace detail

// Copies the tree of a scene object, or the whole object of a component. References into the tree point into the copy,
// all others stay. Without a parent it stands in the active scene at the source's placement. `keepWorld` false keeps
// the local placement and rectangle. Listed members are copied, all others start as new. OnCreate and, on active
// objects, OnActivate run inside.
template <class T>
Ref<T> Clone(const Ref<T>& source, const Ref<Transform>& parent = {}, bool keepWorld = false) {
  return detail::CloneAt(*source, {parent.Get(), keepWorld});
}
template <class T>
Ref<T> Clone(const Ref<T>& source, Vec3 position, Quat rotation, const Ref<Transform>& parent = {}) {
  return detail::CloneAt(*source, {parent.Get(), false, &position, &rotation});
}

// Any record, list or Rec. Shares nothing with the source but engine objects, and keeps the sharing inside.
namespace detail {
void DeepCopyValue(const TypeInfo& type, void* to, const void* from);
}
template <class T>
T DeepCopy(const T& source) {
  T copy{};
  detail::DeepCopyValue(TypeOf<T>(), &copy, &source);
  return copy;
}

}  // namespace engine
