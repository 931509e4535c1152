/*
 * Posts the two solo raid requests, stage info and score ranking, to the server. Each method only
 * pairs its request with an action; the caller handles the reply through the returned ApiCall.
 */
#include "game/quest/SoloRaidApi.h"

#include "game/core/define/Api.h"
#include "game/net/records/Quests.h"

ApiCall<CorvaneServer::SoloRaidGetStageInfoResponse> SoloRaidApi::GetStageInfo(
    const CorvaneServer::SoloRaidGetStageInfoRequest& request) const {
  return Server().Post(Define::Api::SoloRaidAction::GetStageInfo, request);
}

ApiCall<CorvaneServer::SoloRaidGetScoreRankingResponse> SoloRaidApi::GetScoreRankingRequest(
    const CorvaneServer::SoloRaidGetScoreRankingRequest& request) const {
  return Server().Post(Define::Api::SoloRaidAction::GetScoreRanking, request);
}
