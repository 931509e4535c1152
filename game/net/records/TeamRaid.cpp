/*
 * Expands RECORD once for each team raid record that TeamRaid.h lists under EXTERN_RECORD. The
 * header names the card, common and quest selector records only inside Rec and leaves out their
 * headers, so Cards.h, Common.h and Quests.h are included here. QuestSelectorQuestScheduleKind is
 * different: the header holds it by value and so has to know it itself. A new record needs a line
 * in both lists.
 */
#include "game/net/records/TeamRaid.h"

#include "game/net/records/Cards.h"
#include "game/net/records/Common.h"
#include "game/net/records/Quests.h"

RECORD(CorvaneServer::TeamRaidBattleHistoryResponse);
RECORD(CorvaneServer::TeamRaidBattleLogResponse);
RECORD(CorvaneServer::TeamRaidBattleResultResponse);
RECORD(CorvaneServer::TeamRaidBossDetailResponse);
RECORD(CorvaneServer::TeamRaidBossResponse);
RECORD(CorvaneServer::TeamRaidDamageReportResponse);
RECORD(CorvaneServer::TeamRaidGetBattleHistoryListRequest);
RECORD(CorvaneServer::TeamRaidGetBattleHistoryListResponse);
RECORD(CorvaneServer::TeamRaidGetBattleLogListRequest);
RECORD(CorvaneServer::TeamRaidGetBattleLogListResponse);
RECORD(CorvaneServer::TeamRaidGetLimitedCardIdListResponse);
RECORD(CorvaneServer::TeamRaidGetStageDetailRequest);
RECORD(CorvaneServer::TeamRaidGetTeamMemberListRequest);
RECORD(CorvaneServer::TeamRaidGetTeamMemberListResponse);
RECORD(CorvaneServer::TeamRaidGetTeamRankingRequest);
RECORD(CorvaneServer::TeamRaidGetTeamRankingResponse);
RECORD(CorvaneServer::TeamRaidGetTeamRankingRewardListResponse);
RECORD(CorvaneServer::TeamRaidGetUserBattleLogListRequest);
RECORD(CorvaneServer::TeamRaidGetUserBattleLogListResponse);
RECORD(CorvaneServer::TeamRaidRankingRewardResponse);
RECORD(CorvaneServer::TeamRaidResponse);
RECORD(CorvaneServer::TeamRaidStageResponse);
RECORD(CorvaneServer::TeamRaidTeamMemberListResponse);
RECORD(CorvaneServer::TeamRaidTeamRankingResponse);
