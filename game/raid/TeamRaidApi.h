#pragma once
#include "game/net/ApiBase.h"
#include "game/net/records/fwd.h"

class TeamRaidApi : public ApiBase {
public:
  ApiCall<CorvaneServer::TeamRaidGetLimitedCardIdListResponse> GetLimitedCardIdList() const;
};
