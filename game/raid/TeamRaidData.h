#pragma once
#include <string>

#include "game/framework/component/DataBase.h"
#include "game/net/records/TeamRaid.h"

class TeamRaidData : public DataBase {
public:
  template <class T>
  using Answer = engine::Rx<engine::Rec<T>>;

  Answer<CorvaneServer::TeamRaidResponse> TeamRaidResponse;
  // These three hold all pages so far, in rising order.
  Answer<CorvaneServer::TeamRaidGetBattleLogListResponse> TeamRaidGetBattleLogListResponse;
  Answer<CorvaneServer::TeamRaidGetTeamRankingResponse> MyTeamRaidGetTeamRankingResponse;
  Answer<CorvaneServer::TeamRaidGetTeamRankingResponse> TopTeamRaidGetTeamRankingResponse;
  Answer<CorvaneServer::TeamRaidGetTeamMemberListResponse> TeamRaidGetTeamMemberListResponse;
  Answer<CorvaneServer::TeamRaidGetBattleHistoryListResponse> TeamRaidGetBattleHistoryListResponse;
  engine::Rx<bool> IsDemoBattle;

  int MyTeamRank = 0;
  std::string MyTeamId;
  engine::Rec<CorvaneServer::TeamRaidStageResponse> NextStage;
  engine::Rec<CorvaneServer::TeamRaidStageResponse> LastStage;  // the last that is cleared, else the last of all
  CorvaneServer::QuestSelectorQuestScheduleKind ScheduleKind{};
  int CurrentLapCount = 0;
  std::string CurrentQuestId, CurrentStageId;  // of the boss detail and the unit screen

  // Takes the answer's values, then publishes it.
  void SetTop(const engine::Rec<CorvaneServer::TeamRaidResponse>& top);
  FIELDS_ON(DataBase)
};
