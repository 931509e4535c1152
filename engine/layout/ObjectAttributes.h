#pragma once
#include <functional>
#include <string>
#include <string_view>

#include "engine/fwd.h"

namespace pugi {
class xml_node;
}

// What the attributes of a layout's element say of its object: its name, its state and its place.
namespace engine::detail {

// Whether it belongs to the object or to the format itself; all others are fields.
bool IsOwnAttribute(std::string_view name);
// Whether one of them is for rectangles only.
bool HasRectangle(const pugi::xml_node& node);
void PlaceObject(const pugi::xml_node& node, SceneObject& object,
                 const std::function<void(const std::string&)>& report);

}  // namespace engine::detail
