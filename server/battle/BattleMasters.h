#pragma once
#include "game/net/records/Battle.h"
#include "server/core/fwd.h"

namespace server {

struct BattlePlan;

// What never changes in a battle: its stage, and the units and skills of all waves.
BattleGetBattleDataResponse DescribeMasters(const Catalogue& catalogue, const BattlePlan& plan);

}  // namespace server
