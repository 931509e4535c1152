#pragma once
#include "engine/object/SceneObject.h"

namespace engine {

namespace detail {
Component* CloneComponent(Component& source, Transform* parent, bool keepWorld);
SceneObject* CloneObject(SceneObject& source, Transform* parent, bool keepWorld);
void PlaceClone(SceneObject& copy, Vec3 position, Quat rotation, Transform* parent);
template <class T>
SceneObject& ObjectOf(T& source) {
  if constexpr (std::is_base_of_v<SceneObject, T>) {
    return source;
  } else {
    return *source.SceneObject();
  }
}
}  // namespace detail

// Copies the tree of a scene object, or the whole object of a component. References into the tree point into the copy,
// all others stay. Without a parent it stands in the active scene at the source's placement. `keepWorld` false keeps
// the local placement and rectangle. Listed members are copied, all others start as new. OnCreate and, on active
// objects, OnActivate run inside.
template <class T>
Ref<T> Clone(const Ref<T>& source, const Ref<Transform>& parent = {}, bool keepWorld = false) {
  T& original = *source;
  if constexpr (std::is_base_of_v<SceneObject, T>) {
    return detail::CloneObject(original, parent.Get(), keepWorld);
  } else {
    return static_cast<T*>(detail::CloneComponent(original, parent.Get(), keepWorld));
  }
}
template <class T>
Ref<T> Clone(const Ref<T>& source, Vec3 position, Quat rotation, const Ref<Transform>& parent = {}) {
  Ref<T> copy = Clone(source, parent, false);
  detail::PlaceClone(detail::ObjectOf(*copy), position, rotation, parent.Get());
  return copy;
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
