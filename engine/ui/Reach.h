#pragma once
#include <optional>

#include "engine/input/Input.h"

namespace engine {
class SceneObject;

// The tree's top and all below it.
bool IsWithin(const SceneObject& object, const SceneObject& tree);
// Where a touch meets the object or a part of it, in pixels from the bottom left. None while something covers it or it
// is out of sight.
std::optional<Vec2> TouchPlaceOf(const SceneObject& object);
// Whether a tap on it would land: also false while the game takes no touches at all.
bool IsInReach(const SceneObject& object);
// The key stands for a tap on the object, and like one it does nothing when that is not in reach. True in the one frame
// in which it goes down; nobody else hears of it then.
bool IsTappedByKey(const SceneObject& object, Key key = Key::Escape);

}  // namespace engine
