/*
 * Declares the raid's server calls as a thin client that TeamRaidController holds by value. Each
 * method returns an ApiCall, which the caller may await in a routine or give a handler for the
 * answer.
 */
#pragma once
#include "game/net/ApiBase.h"
#include "game/net/records/fwd.h"

/* Adds no fields to ApiBase, so the methods can all be const and leave nothing behind for the next
   call. */
class TeamRaidApi : public ApiBase {
public:
  ApiCall<CorvaneServer::TeamRaidResponse> TeamRaidGetTop() const;
  ApiCall<CorvaneServer::TeamRaidGetBattleLogListResponse> GetBattleLogList(
      const CorvaneServer::TeamRaidGetBattleLogListRequest& request) const;
  ApiCall<CorvaneServer::TeamRaidGetUserBattleLogListResponse> GetUserBattleLogList(
      const CorvaneServer::TeamRaidGetUserBattleLogListRequest& request) const;
  /* Serves both rankings: the request's base rank and direction decide which page comes. */
  ApiCall<CorvaneServer::TeamRaidGetTeamRankingResponse> GetTeamRanking(
      const CorvaneServer::TeamRaidGetTeamRankingRequest& request) const;
  ApiCall<CorvaneServer::TeamRaidGetTeamMemberListResponse> GetTeamMemberList(
      const CorvaneServer::TeamRaidGetTeamMemberListRequest& request) const;
  ApiCall<CorvaneServer::TeamRaidGetBattleHistoryListResponse> GetBattleHistoryList(
      const CorvaneServer::TeamRaidGetBattleHistoryListRequest& request) const;
  ApiCall<CorvaneServer::TeamRaidGetTeamRankingRewardListResponse> GetTeamRankingRewardList() const;
  ApiCall<CorvaneServer::TeamRaidGetLimitedCardIdListResponse> GetLimitedCardIdList() const;
  ApiCall<CorvaneServer::TeamRaidBossDetailResponse> GetStageDetail(
      const CorvaneServer::TeamRaidGetStageDetailRequest& request) const;
};
