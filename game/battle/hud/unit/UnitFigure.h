#pragma once
#include <optional>

#include "engine/math/Vectors.h"
#include "engine/object/Ref.h"

class BattlePuppet;

// A unit as the battle's camera sees it, from the feet to its gauge, in units of that part of the user interface. None
// while it is hidden or behind the camera.
std::optional<engine::Rect> FigureOf(const engine::Ref<BattlePuppet>& unit, const engine::RectTransform& part);

// From a place to the upright line through the middle of a figure. Figures often overlap, their middles don't.
float DistanceTo(const engine::Rect& figure, engine::Vec2 place);
