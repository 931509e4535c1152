#pragma once
#include "tools/pictures/Order.h"

namespace pictures {

// Adds to the order the bundle of a 2D skeleton: her bust of 240 by 300 units about the origin, with a skin for each
// expression and the animation "idle", in which she breathes and blinks.
void OrderFaceSkeleton(Order& order, const std::string& bundle);

}  // namespace pictures
