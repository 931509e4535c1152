#pragma once
#include "engine/ui/Canvas.h"
#include "engine/ui/Graphic.h"
#include "engine/ui/Mask.h"

namespace engine::detail {

// What a class is to a canvas, kept by class since each walk asks it of every component.
enum CanvasRole : uint8_t { IsGraphic = 1, IsGroup = 2, IsMask = 4, IsCanvas = 8 };
uint8_t RolesOf(const Component& component);

// The same as Get of the object, for walks.
template <class T>
T* FindRole(const SceneObject& object) {
  constexpr uint8_t role = std::is_same_v<T, CanvasGroup> ? IsGroup : std::is_same_v<T, Mask> ? IsMask : IsCanvas;
  static_assert(role != IsCanvas || std::is_same_v<T, Canvas>);
  for (auto& component : object.Components()) {
    if (RolesOf(*component) & role) return static_cast<T*>(component.get());
  }
  return nullptr;
}

inline Graphic* AsGraphic(Component& component) {
  return RolesOf(component) & IsGraphic ? static_cast<Graphic*>(&component) : nullptr;
}

}  // namespace engine::detail
