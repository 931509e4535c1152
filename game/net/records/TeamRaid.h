/*
 * Describes the data of a raid that a team fights together: stages with their bosses, battle
 * results and logs, and the rankings of members and teams. TeamRaidResponse is the entry point and
 * supplies the QuestId and the stages that the requests for details and history refer to. A stage
 * record wraps a quest selector stage and adds the boss and the rewards; the overview and the
 * stage detail share it. Logs and team rankings are read in pages, from a base value and a
 * direction. Records are linked through Rec, so their order in the header is free.
 */
#pragma once
#include "engine/reflect/Fields.h"
#include "game/net/records/Kinds.h"
#include "game/net/records/fwd.h"

namespace CorvaneServer {

// The side of the base entry that the next page lies on. Counts from 1, so an unset value of 0 is
// neither side.
enum class TeamRaidGetRankingKind { Higher = 1, Lower = 2 };
ENUM_NAMES(TeamRaidGetRankingKind, Higher, Lower)

struct TeamRaidBattleHistoryResponse {
  // Has the same five fields as TeamRaidTeamMemberListResponse but is a type of its own; a change
  // to one does not reach the other.
  std::string UserId;
  std::string UserIconAssetName;
  std::string UserName;
  int Rank = 0;
  int TotalDamage = 0;
  FIELDS(UserId, UserIconAssetName, UserName, Rank, TotalDamage)
};

// One battle of one member.
struct TeamRaidBattleLogResponse {
  int BattleLogId = 0;  // orders the log
  std::string UserId;
  std::string UserIconAssetName;
  std::string UserName;
  int UserLevel = 0;
  std::string SabbathRankAssetName;
  int TotalDamage = 0;
  Rec<TeamRaidBossResponse> Boss;  // a CurrentHp of 0: the battle defeated it
  // Breaks the damage down by card. TotalDamage is a separate member and is not computed from this
  // list here.
  std::vector<Rec<TeamRaidDamageReportResponse>> DamageReportList;
  FIELDS(BattleLogId, UserId, UserIconAssetName, UserName, UserLevel, SabbathRankAssetName, TotalDamage, Boss,
         DamageReportList)
};

struct TeamRaidBattleResultResponse {
  int TotalDamage = 0;
  int BossMaxHp = 0;
  // Together with BossMaxHp this gives the state of the boss without a TeamRaidBossResponse: 250
  // of 1000 leaves a quarter.
  int BossRemainHp = 0;  // after the battle
  std::vector<Rec<TeamRaidDamageReportResponse>> DamageReportList;
  // Needed beside BossRemainHp, because a remainder of 0 does not tell whose battle brought it
  // there.
  bool IsAlreadyCleared = false;  // another member had defeated the boss before
  // The two reward lists have the same names as in TeamRaidStageResponse; that record also has a
  // VictoryRewardList, which has no counterpart here.
  std::vector<Rec<CommonItemResponse>> DamageRewardList;
  std::vector<Rec<CommonItemResponse>> StaminaConsumptionRewardList;  // for the challenge spent
  FIELDS(TotalDamage, BossMaxHp, BossRemainHp, DamageReportList, IsAlreadyCleared, DamageRewardList,
         StaminaConsumptionRewardList)
};

// Answers "TeamRaid/GetStageDetail".
struct TeamRaidBossDetailResponse {
  // The same record as an element of StageList in TeamRaidResponse, so both can be shown by the
  // same code.
  Rec<TeamRaidStageResponse> Detail;
  // NextStageId, ScheduleKind and CurrentLapCount also occur in TeamRaidResponse, so the answer
  // for one stage brings newer values for them.
  std::string NextStageId;
  QuestSelectorQuestScheduleKind ScheduleKind{};
  int CurrentLapCount = 0;
  FIELDS(Detail, NextStageId, ScheduleKind, CurrentLapCount)
};

// Both views have a 2D asset, but only the zoomed out one adds an outline and a glow, and only the
// zoomed in one adds the ZoomUpBoss members.
struct TeamRaidBossResponse {
  int Number = 0;
  std::string IconAssetName;
  std::string ZoomUp2dAssetName;
  std::string ZoomDown2dAssetName;
  std::string ZoomDownOutline2dAssetName;
  std::string ZoomDownGlow2dAssetName;
  std::string ZoomUpBossUnifiedName;
  std::string ZoomUpBossCostumeId;
  std::string ZoomUpBossPuppetName;
  ElementKind ZoomUpBossElement{};
  std::string ZoomUpBossPreset;
  std::string Name;
  int Level = 0;
  int MaxHp = 0;
  // A snapshot that depends on the holder: in a battle log it is the value after that battle and
  // not the present one.
  int CurrentHp = 0;
  FIELDS(Number, IconAssetName, ZoomUp2dAssetName, ZoomDown2dAssetName, ZoomDownOutline2dAssetName,
         ZoomDownGlow2dAssetName, ZoomUpBossUnifiedName, ZoomUpBossCostumeId, ZoomUpBossPuppetName, ZoomUpBossElement,
         ZoomUpBossPreset, Name, Level, MaxHp, CurrentHp)
};

struct TeamRaidDamageReportResponse {
  Rec<CardUserCardNoDetailResponse> Card;
  int Damage = 0;
  FIELDS(Card, Damage)
};

struct TeamRaidGetBattleHistoryListRequest {
  std::string QuestId;
  std::string StageId;
  // The history belongs to one lap of a stage, while TeamRaidGetStageDetailRequest has no lap to
  // choose.
  int Lap = 0;
  FIELDS(QuestId, StageId, Lap)
};

struct TeamRaidGetBattleHistoryListResponse {
  std::vector<Rec<TeamRaidBattleHistoryResponse>> HistoryList;
  FIELDS(HistoryList)
};

struct TeamRaidGetBattleLogListRequest {
  // With 40 here, GetRankingKind tells on which side of entry 40 the wanted page lies.
  int BaseId = 0;  // a BattleLogId; 0 for the first page
  TeamRaidGetRankingKind GetRankingKind{};
  FIELDS(BaseId, GetRankingKind)
};

struct TeamRaidGetBattleLogListResponse {
  std::vector<Rec<TeamRaidBattleLogResponse>> BattleLogList;
  FIELDS(BattleLogList)
};

struct TeamRaidGetLimitedCardIdListResponse {
  // Holds bare ids, so a reader has to compare them with the ids of its own cards. Empty before
  // the first battle of the day.
  std::vector<int> CardIdList;  // main cards of today's earlier battles
  FIELDS(CardIdList)
};

struct TeamRaidGetStageDetailRequest {
  std::string QuestId;
  std::string StageId;
  FIELDS(QuestId, StageId)
};

// Names the quest but no team.
struct TeamRaidGetTeamMemberListRequest {
  std::string QuestId;
  FIELDS(QuestId)
};

struct TeamRaidGetTeamMemberListResponse {
  // Despite its name, the element type describes a single member.
  std::vector<Rec<TeamRaidTeamMemberListResponse>> MemberList;
  FIELDS(MemberList)
};

struct TeamRaidGetTeamRankingRequest {
  // Since 0 has this special meaning, it cannot stand for a rank. GetRankingKind picks the side of
  // BaseRank, as in the battle log.
  int BaseRank = 0;  // 0: around the own team
  TeamRaidGetRankingKind GetRankingKind{};
  FIELDS(BaseRank, GetRankingKind)
};

struct TeamRaidGetTeamRankingResponse {
  std::vector<Rec<TeamRaidTeamRankingResponse>> RankingList;
  FIELDS(RankingList)
};

struct TeamRaidGetTeamRankingRewardListResponse {
  std::vector<Rec<TeamRaidRankingRewardResponse>> RewardList;
  FIELDS(RewardList)
};

// Has no base value and no direction, unlike TeamRaidGetBattleLogListRequest, so it cannot ask for
// a further page.
struct TeamRaidGetUserBattleLogListRequest {
  std::string UserId;
  FIELDS(UserId)
};

struct TeamRaidGetUserBattleLogListResponse {
  std::vector<Rec<TeamRaidBattleLogResponse>> BattleLogList;
  FIELDS(BattleLogList)
};

// One step of the reward table: with 11 and 50, a team ranked 30 finds its rewards here.
struct TeamRaidRankingRewardResponse {
  int RankRangeMin = 0;
  int RankRangeMax = 0;
  std::vector<Rec<CommonItemResponse>> RewardList;
  FIELDS(RankRangeMin, RankRangeMax, RewardList)
};

struct TeamRaidResponse {
  std::string TeamId;
  std::string QuestId;
  QuestSelectorQuestScheduleKind ScheduleKind{};
  std::string EventEndTime;
  // The place of the team among the teams; TeamMemberRank below is a place within the team.
  int TeamRank = 0;
  int TeamMemberRank = 0;
  int CurrentLapCount = 0;
  std::vector<Rec<TeamRaidStageResponse>> StageList;
  std::vector<Rec<CommonItemResponse>> ReceivedRewardList;
  Rec<CommonButtonResponse> ShopButton;
  bool IsRemovedTeam = false;
  std::string NextStageId;
  // Qualifies NextStageId; TeamRaidBossDetailResponse sends that id without such a flag.
  bool IsNewNextStage = false;
  FIELDS(TeamId, QuestId, ScheduleKind, EventEndTime, TeamRank, TeamMemberRank, CurrentLapCount, StageList,
         ReceivedRewardList, ShopButton, IsRemovedTeam, NextStageId, IsNewNextStage)
};

struct TeamRaidStageResponse {
  // The general stage data comes from the quest selector record; only the boss and the rewards are
  // added here.
  Rec<QuestSelectorStageResponse> Stage;
  Rec<TeamRaidBossResponse> Boss;
  std::vector<Rec<CommonItemResponse>> VictoryRewardList;
  std::vector<Rec<CommonItemResponse>> DamageRewardList;
  std::vector<Rec<CommonItemResponse>> StaminaConsumptionRewardList;
  FIELDS(Stage, Boss, VictoryRewardList, DamageRewardList, StaminaConsumptionRewardList)
};

struct TeamRaidTeamMemberListResponse {
  std::string UserId;
  std::string UserIconAssetName;
  std::string UserName;
  int Rank = 0;
  int TotalDamage = 0;
  FIELDS(UserId, UserIconAssetName, UserName, Rank, TotalDamage)
};

// Carries a Score where the entry of a member carries TotalDamage.
struct TeamRaidTeamRankingResponse {
  std::string TeamId;
  std::string TeamIconAssetName;
  std::string TeamName;
  int Rank = 0;
  int Score = 0;
  FIELDS(TeamId, TeamIconAssetName, TeamName, Rank, Score)
};

}  // namespace CorvaneServer

// Each line here has its RECORD partner in TeamRaid.cpp.
EXTERN_RECORD(CorvaneServer::TeamRaidBattleHistoryResponse);
EXTERN_RECORD(CorvaneServer::TeamRaidBattleLogResponse);
EXTERN_RECORD(CorvaneServer::TeamRaidBattleResultResponse);
EXTERN_RECORD(CorvaneServer::TeamRaidBossDetailResponse);
EXTERN_RECORD(CorvaneServer::TeamRaidBossResponse);
EXTERN_RECORD(CorvaneServer::TeamRaidDamageReportResponse);
EXTERN_RECORD(CorvaneServer::TeamRaidGetBattleHistoryListRequest);
EXTERN_RECORD(CorvaneServer::TeamRaidGetBattleHistoryListResponse);
EXTERN_RECORD(CorvaneServer::TeamRaidGetBattleLogListRequest);
EXTERN_RECORD(CorvaneServer::TeamRaidGetBattleLogListResponse);
EXTERN_RECORD(CorvaneServer::TeamRaidGetLimitedCardIdListResponse);
EXTERN_RECORD(CorvaneServer::TeamRaidGetStageDetailRequest);
EXTERN_RECORD(CorvaneServer::TeamRaidGetTeamMemberListRequest);
EXTERN_RECORD(CorvaneServer::TeamRaidGetTeamMemberListResponse);
EXTERN_RECORD(CorvaneServer::TeamRaidGetTeamRankingRequest);
EXTERN_RECORD(CorvaneServer::TeamRaidGetTeamRankingResponse);
EXTERN_RECORD(CorvaneServer::TeamRaidGetTeamRankingRewardListResponse);
EXTERN_RECORD(CorvaneServer::TeamRaidGetUserBattleLogListRequest);
EXTERN_RECORD(CorvaneServer::TeamRaidGetUserBattleLogListResponse);
EXTERN_RECORD(CorvaneServer::TeamRaidRankingRewardResponse);
EXTERN_RECORD(CorvaneServer::TeamRaidResponse);
EXTERN_RECORD(CorvaneServer::TeamRaidStageResponse);
EXTERN_RECORD(CorvaneServer::TeamRaidTeamMemberListResponse);
EXTERN_RECORD(CorvaneServer::TeamRaidTeamRankingResponse);
