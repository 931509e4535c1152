#pragma once
#include "game/net/records/CommonResponse.h"

// Timed bonuses of the player.
namespace BoosterList {

using Boosters = std::vector<engine::Rec<CorvaneServer::CommonHeaderBoosterResponse>>;

// By the server's clock. Not above zero for one that is not running.
engine::TimeSpan RemainingTime(const std::string& endDateTime);
// Of the player's booster of that kind; zero when none runs.
engine::TimeSpan RemainingTimeOfKind(const std::string& boosterKind);
// In the order of the list.
Boosters Running(const Boosters& boosters);

}  // namespace BoosterList
