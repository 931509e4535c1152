#pragma once
#include "engine/layout/LayoutFile.h"

// How the elements of a layout name each other.
namespace engine::detail {

Place PlaceOf(const SceneObject& root, const SceneObject& object, const Component* component);
// "label", or "ok/label" for a key of the template that the element "ok" of that file uses.
Object* FindKeyIn(const LayoutFile& file, SceneObject& root, std::string_view key);
// Puts an object into a reference if it, its object or another component of its object is of the wanted class.
bool Point(AnyRef& ref, std::string_view wanted, Object* target);
bool PointToResource(AnyRef& ref, std::string_view wanted, const std::string& path);

}  // namespace engine::detail
