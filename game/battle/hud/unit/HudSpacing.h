#pragma once
#include <vector>

#include "engine/math/Vectors.h"

// How far each area must rise so that it covers none before it in the list. It does so little by little while it comes
// near one of them, since the camera moves: nothing may jump.
std::vector<float> LiftsOf(const std::vector<engine::Rect>& areas);
