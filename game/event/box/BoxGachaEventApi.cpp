/*
 * Posts each request of the box gacha event to its own route and returns the call, leaving answers
 * and failures to the caller.
 */
#include "game/event/box/BoxGachaEventApi.h"

#include "game/core/define/Api.h"

// Takes the event's root route, while the others name an action.
ApiCall<CorvaneServer::BoxGachaEventTopResponse> BoxGachaEventApi::GetBoxGachaEventTop(
    const CorvaneServer::BoxGachaEventTopRequest& request) const {
  return Server().Post(Define::Api::BoxGachaEventAction::Root, request);
}

ApiCall<CorvaneServer::BoxGachaEventGetBossBattleListResponse> BoxGachaEventApi::GetBossBattleList(
    const CorvaneServer::BoxGachaEventGetBossBattleListRequest& request) const {
  return Server().Post(Define::Api::BoxGachaEventAction::GetBossBattleList, request);
}

ApiCall<CorvaneServer::BoxGachaEventGetGachaDetailResponse> BoxGachaEventApi::GetGachaDetail(
    const CorvaneServer::BoxGachaEventGetGachaDetailRequest& request) const {
  return Server().Post(Define::Api::BoxGachaEventAction::GetGachaDetail, request);
}

// The answer brings the drawn things together with the lineup that is left after them, so a
// successful draw needs no second request for the box.
ApiCall<CorvaneServer::BoxGachaEventExecuteGachaResponse> BoxGachaEventApi::ExecuteGacha(
    const CorvaneServer::BoxGachaEventExecuteGachaRequest& request) const {
  return Server().Post(Define::Api::BoxGachaEventAction::ExecuteGacha, request);
}

// Success is all that this answer tells. What the next box holds must be asked for with
// GetGachaDetail.
ApiCall<> BoxGachaEventApi::ResetGacha(const CorvaneServer::BoxGachaEventResetGachaRequest& request) const {
  return Server().Post(Define::Api::BoxGachaEventAction::ResetGacha, request);
}

ApiCall<CorvaneServer::BoxGachaEventGetNormalQuestListResponse> BoxGachaEventApi::GetNormalQuestList(
    const CorvaneServer::BoxGachaEventGetNormalQuestListRequest& request) const {
  return Server().Post(Define::Api::BoxGachaEventAction::GetNormalQuestList, request);
}
