#pragma once
#include <string>
#include <vector>

#include "game/net/records/Missions.h"
#include "server/core/fwd.h"

// A mission is a goal on one of the player's counters. Features count what is done and know no mission.
namespace server {

// The groups of World/mission/groups.csv with that Feature, with their badges: "nymph", "rune", "challenge:1".
std::vector<Rec<MissionCategoryResponse>> DescribeMissionCategories(Call& call, const std::string& feature);

}  // namespace server
