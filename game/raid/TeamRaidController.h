#pragma once
#include <optional>
#include <string>

#include "game/framework/component/ControllerBase.h"
#include "game/net/records/TeamRaid.h"
#include "game/raid/TeamRaidApi.h"
#include "game/raid/fwd.h"

// Builds the raid's requests from the state of its window, and keeps the answers in TeamRaidData. A call for a page
// gives that page; all pages so far stand in the data.
class TeamRaidController : public ControllerBase {
public:
  using RankingCall = ApiCall<CorvaneServer::TeamRaidGetTeamRankingResponse>;

  ApiCall<CorvaneServer::TeamRaidResponse> GetTeamRaidTop();
  // Nothing for a boss that the top answer does not have.
  void SelectCurrentBossData(int bossNumber);
  // Also makes it the current stage of the quest selection.
  ApiCall<CorvaneServer::TeamRaidBossDetailResponse> GetStageDetail(const std::string& questId,
                                                                    const std::string& stageId);
  void GetLimitedCardIdList();

  // The newest page, with which the log begins anew, or the one before all that it has.
  ApiCall<CorvaneServer::TeamRaidGetBattleLogListResponse> GetBattleLogList(bool isInitialized);
  int GetLastDamageLogId() const;
  ApiCall<CorvaneServer::TeamRaidGetUserBattleLogListResponse> GetUserBattleLogList(const std::string& userId);

  // The first pages of both rankings.
  engine::Routine GetTeamRanking();
  RankingCall GetMyTeamRanking(CorvaneServer::TeamRaidGetRankingKind kind, bool isInitialize);
  int GetMyTeamBaseRank(CorvaneServer::TeamRaidGetRankingKind kind) const;
  RankingCall GetTopTeamRanking(bool isInitialize);
  int GetTopTeamBaseRank() const;
  ApiCall<CorvaneServer::TeamRaidGetTeamRankingRewardListResponse> GetRankingReward();

  // What is left out is the current one.
  ApiCall<CorvaneServer::TeamRaidGetTeamMemberListResponse> GetTeamMemberList(const std::string& questId = "");
  ApiCall<CorvaneServer::TeamRaidGetBattleHistoryListResponse> GetBattleHistoryList(const std::string& questId = "",
                                                                                    const std::string& stageId = "",
                                                                                    std::optional<int> lap = {});

private:
  using Ranking = engine::Rx<engine::Rec<CorvaneServer::TeamRaidGetTeamRankingResponse>>;

  TeamRaidWindow& Window() const;
  TeamRaidData& Data() const;
  RankingCall GetRankingPage(Ranking TeamRaidData::*ranking,
                             const CorvaneServer::TeamRaidGetTeamRankingRequest& request, bool isInitialize);

  TeamRaidApi _api;
  FIELDS_ON(ControllerBase)
};
