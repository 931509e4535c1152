#pragma once
#include "engine/object/SceneObject.h"
#include "engine/reflect/ClassInfo.h"

// The component as a T that need only be declared: found by the name of its class. None when it is no T.
template <class T>
engine::Ref<T> AsDeclared(const engine::Ref<engine::Component>& component) {
  if (!component) return {};
  const engine::ClassInfo& type = component->Class();
  const engine::BaseInfo* base = type.FindBase(engine::TypeName<T>());
  if (!base) return {};
  char* start = static_cast<char*>(type.Start(component.Get()));
  return engine::Ref<T>(reinterpret_cast<T*>(start + base->Offset), component.Raw());
}

// The first such component on the object.
template <class T>
engine::Ref<T> GetDeclared(const engine::Ref<engine::SceneObject>& object) {
  for (auto& component : object->Components()) {
    if (engine::Ref<T> found = AsDeclared<T>(component.get())) return found;
  }
  return {};
}
