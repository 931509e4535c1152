#include "game/raid/TeamRaidApi.h"

#include "game/core/define/Api.h"
#include "game/net/Server.h"
#include "game/net/records/TeamRaid.h"

ApiCall<CorvaneServer::TeamRaidGetLimitedCardIdListResponse> TeamRaidApi::GetLimitedCardIdList() const {
  return Server().Post(Define::Api::TeamRaidAction::GetLimitedCardIdList);
}
