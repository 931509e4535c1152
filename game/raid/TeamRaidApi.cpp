/*
 * Turns each raid question into one POST to its own TeamRaidAction path and hands the pending call
 * straight back. Nothing is stored or checked here: TeamRaidController fills the requests and
 * attaches the handlers that put the answers into the window's data.
 */
#include "game/raid/TeamRaidApi.h"

#include "game/core/define/Api.h"
#include "game/net/Server.h"
#include "game/net/records/TeamRaid.h"

// Posts without a request body, so everything the caller learns about the current quest comes from
// the answer.
ApiCall<CorvaneServer::TeamRaidResponse> TeamRaidApi::TeamRaidGetTop() const {
  return Server().Post(Define::Api::TeamRaidAction::Root);
}

ApiCall<CorvaneServer::TeamRaidGetBattleLogListResponse> TeamRaidApi::GetBattleLogList(
    const CorvaneServer::TeamRaidGetBattleLogListRequest& request) const {
  return Server().Post(Define::Api::TeamRaidAction::GetBattleLogList, request);
}

ApiCall<CorvaneServer::TeamRaidGetUserBattleLogListResponse> TeamRaidApi::GetUserBattleLogList(
    const CorvaneServer::TeamRaidGetUserBattleLogListRequest& request) const {
  return Server().Post(Define::Api::TeamRaidAction::GetUserBattleLogList, request);
}

ApiCall<CorvaneServer::TeamRaidGetTeamRankingResponse> TeamRaidApi::GetTeamRanking(
    const CorvaneServer::TeamRaidGetTeamRankingRequest& request) const {
  return Server().Post(Define::Api::TeamRaidAction::GetTeamRanking, request);
}

ApiCall<CorvaneServer::TeamRaidGetTeamMemberListResponse> TeamRaidApi::GetTeamMemberList(
    const CorvaneServer::TeamRaidGetTeamMemberListRequest& request) const {
  return Server().Post(Define::Api::TeamRaidAction::GetTeamMemberList, request);
}

ApiCall<CorvaneServer::TeamRaidGetBattleHistoryListResponse> TeamRaidApi::GetBattleHistoryList(
    const CorvaneServer::TeamRaidGetBattleHistoryListRequest& request) const {
  return Server().Post(Define::Api::TeamRaidAction::GetBattleHistoryList, request);
}

// Unlike the member and history lists, this takes no quest id, so the caller has none to choose.
ApiCall<CorvaneServer::TeamRaidGetTeamRankingRewardListResponse> TeamRaidApi::GetTeamRankingRewardList() const {
  return Server().Post(Define::Api::TeamRaidAction::GetTeamRankingRewardList);
}

ApiCall<CorvaneServer::TeamRaidGetLimitedCardIdListResponse> TeamRaidApi::GetLimitedCardIdList() const {
  return Server().Post(Define::Api::TeamRaidAction::GetLimitedCardIdList);
}

// The answer record is named after the boss detail, the action after the stage. The controller
// fills the request with the quest id first and the stage id second.
ApiCall<CorvaneServer::TeamRaidBossDetailResponse> TeamRaidApi::GetStageDetail(
    const CorvaneServer::TeamRaidGetStageDetailRequest& request) const {
  return Server().Post(Define::Api::TeamRaidAction::GetStageDetail, request);
}
