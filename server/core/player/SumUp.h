#pragma once
#include <vector>

#include "game/net/records/Common.h"
#include "server/core/tables/Thing.h"

namespace server {

// For a long list of what was granted: equal things become one entry, at the place of the first. Cards and runes stay
// apart, each with its own details.
std::vector<Rec<CommonItemResponse>> SumUp(const std::vector<Rec<CommonItemResponse>>& granted);

}  // namespace server
