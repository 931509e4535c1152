#pragma once
#include "engine/object/SceneObject.h"
#include "engine/object/Transform.h"

namespace Corvane::BackgroundCore3d::SceneObjectExtensions {

// Those of all objects below it, not its own: depth first, parents before their children.
template <class T>
void GetComponentsChildren(const engine::Ref<engine::SceneObject>& object, std::vector<engine::Ref<T>>& list) {
  for (int i = 0; i < object->Transform()->ChildCount(); i++) {
    std::vector<engine::Ref<T>> below = object->Transform()->Child(i)->SceneObject()->GetBelow<T>(true);
    list.insert(list.end(), below.begin(), below.end());
  }
}

template <class T>
std::vector<engine::Ref<T>> GetAllComponentsInChildren(const engine::Ref<engine::SceneObject>& object) {
  std::vector<engine::Ref<T>> list;
  GetComponentsChildren(object, list);
  return list;
}

}  // namespace Corvane::BackgroundCore3d::SceneObjectExtensions
