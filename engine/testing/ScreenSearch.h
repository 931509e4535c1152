#pragma once
#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "engine/object/SceneObject.h"

// What a person could find on the screen.
namespace engine::detail {

struct VisibleText {
  Ref<SceneObject> Object;
  std::string Text;  // without markup
};
// From top to bottom.
std::vector<VisibleText> VisibleTexts();

// Active objects of that name, or from the layout file of that name.
std::vector<Ref<SceneObject>> ObjectsNamed(std::string_view name);
// What fields of that name refer to.
std::vector<Ref<SceneObject>> ObjectsInField(std::string_view name);
// Those that show exactly the text, else those whose text holds it.
std::vector<Ref<SceneObject>> ObjectsShowing(std::string_view text);
// The outermost objects made from layout files.
std::vector<Ref<SceneObject>> OpenWindows();

// Where a touch reaches the object, in pixels from the bottom left; none when something covers it.
std::optional<Vec2> FreePlace(SceneObject& object);

}  // namespace engine::detail
