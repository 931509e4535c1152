#include "game/event/box/BoxGachaEventApi.h"

#include "game/core/define/Api.h"

ApiCall<CorvaneServer::BoxGachaEventGetBossBattleListResponse> BoxGachaEventApi::GetBossBattleList(
    const CorvaneServer::BoxGachaEventGetBossBattleListRequest& request) const {
  return Server().Post(Define::Api::BoxGachaEventAction::GetBossBattleList, request);
}

ApiCall<CorvaneServer::BoxGachaEventGetNormalQuestListResponse> BoxGachaEventApi::GetNormalQuestList(
    const CorvaneServer::BoxGachaEventGetNormalQuestListRequest& request) const {
  return Server().Post(Define::Api::BoxGachaEventAction::GetNormalQuestList, request);
}
