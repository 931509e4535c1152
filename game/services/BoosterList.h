#pragma once
#include "game/net/records/CommonResponse.h"

// Timed bonuses of the player.
namespace BoosterList {

using Boosters = std::vector<engine::Rec<CorvaneServer::CommonHeaderBoosterResponse>>;

// By the server's clock. Not above zero for one that is not running.
engine::TimeSpan RemainingTime(const std::string& endDateTime);
// In the order of the list.
Boosters Running(const Boosters& boosters);

}  // namespace BoosterList
