#pragma once
#include "game/net/ApiBase.h"
#include "game/net/records/Events.h"

// So far only the two lists that the result of a battle asks for.
class BoxGachaEventApi : public ApiBase {
public:
  ApiCall<CorvaneServer::BoxGachaEventGetBossBattleListResponse> GetBossBattleList(
      const CorvaneServer::BoxGachaEventGetBossBattleListRequest& request) const;
  ApiCall<CorvaneServer::BoxGachaEventGetNormalQuestListResponse> GetNormalQuestList(
      const CorvaneServer::BoxGachaEventGetNormalQuestListRequest& request) const;
};
