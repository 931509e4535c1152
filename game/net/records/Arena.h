/*
 * Describes what client and server exchange about the Sabbath battles: the top screen, the choice
 * of opponents, the battle and its result, history, rankings and rewards. Larger answers are built
 * from smaller records, above all SabbathUserResponse, which serves for opponents, history and
 * rankings alike. Each struct names its members again in FIELDS for the reflection, and a member
 * left out there stays unknown to it. Many records use ones defined further down, which works
 * because fwd.h declares them. The list at the end must match the RECORD lines in Arena.cpp.
 */
#pragma once
#include "engine/reflect/Fields.h"
#include "game/net/records/Kinds.h"
#include "game/net/records/fwd.h"

namespace CorvaneServer {

enum class SabbathUserKind { User = 1, Npc = 2 };
// The kinds of this file start at 1. A field made with {} holds 0 and so equals no kind until it
// is filled.
ENUM_NAMES(SabbathUserKind, User, Npc)

enum class SabbathOpponentUpdateKind { FREE = 1, JEWEL = 2 };
// The capitals are part of the enumerators' names, so a respelling has to be made in both lines.
ENUM_NAMES(SabbathOpponentUpdateKind, FREE, JEWEL)

enum class SabbathResultKind { Win = 1, Lose = 2, Draw = 3, NotYet = 4, OverLoseLimit = 5 };
// NotYet and OverLoseLimit are not outcomes of a fight. Code that takes whatever is not Win for a
// defeat would misread them, and Draw too.
ENUM_NAMES(SabbathResultKind, Win, Lose, Draw, NotYet, OverLoseLimit)

struct SabbathBattleInitializeRequest {
  // An id, whereas SabbathInitializeSabbathRequest wants a deck number. Both are plain ints, so
  // the compiler does not notice a mix-up.
  int DeckId = 0;
  FIELDS(DeckId)
};

struct SabbathBattleMasterResponse {
  Rec<UserProfileResponse> MyUserProfile;
  Rec<UserProfileResponse> TargetUserProfile;
  SabbathUserKind TargetUserKind{};
  FIELDS(MyUserProfile, TargetUserProfile, TargetUserKind)
};

struct SabbathBattleResultResponse {
  // Both sides use the same record, so only the field name tells the player from the opponent.
  Rec<SabbathBattleUserResultResponse> MyUserSabbathResult;
  Rec<SabbathBattleUserResultResponse> TargetUserSabbathResult;
  FIELDS(MyUserSabbathResult, TargetUserSabbathResult)
};

struct SabbathBattleUserResultResponse {
  Rec<UserProfileResponse> UserProfile;
  // Score and point are separate counts, each with its own received amount and its own daily
  // bonus. Keep the pairs together when showing them.
  int SabbathScore = 0;
  int ReceivedSabbathScore = 0;
  int SabbathPoint = 0;
  int ReceivedSabbathPoint = 0;
  int TotalJewel = 0;
  bool IsRankUp = false;
  bool IsDailyBonus = false;
  int ReceivedDailyBonusSabbathScore = 0;
  int ReceivedDailyBonusSabbathPoint = 0;
  int ReceivedDailyBonusJewel = 0;
  // The field has the name of its type and hides it within the struct. The prefix keeps the type
  // reachable; the FIELDS line below means the field.
  CorvaneServer::SabbathUserKind SabbathUserKind{};
  FIELDS(UserProfile, SabbathScore, ReceivedSabbathScore, SabbathPoint, ReceivedSabbathPoint, TotalJewel, IsRankUp,
         IsDailyBonus, ReceivedDailyBonusSabbathScore, ReceivedDailyBonusSabbathPoint, ReceivedDailyBonusJewel,
         SabbathUserKind)
};

struct SabbathConsumeMoukoResponse {
  // Kind and id are text here, unlike the update kind that this cost belongs to in
  // SabbathUpdateKindResponse.
  std::string ConsumeMoukoKind;
  std::string ConsumeMoukoId;
  int ConsumeAmount = 0;
  FIELDS(ConsumeMoukoKind, ConsumeMoukoId, ConsumeAmount)
};

// Has the same fields as SabbathDefenseUnitResponse but is a type of its own: the top screen uses
// this one, SabbathUserResponse the other. Neither can be passed for the other without copying the
// fields.
struct SabbathDefenseDeckResponse {
  int UnitNumber = 0;
  Rec<CardUserCardResponse> Card;
  FIELDS(UnitNumber, Card)
};

struct SabbathDefenseUnitResponse {
  int UnitNumber = 0;
  Rec<CardUserCardResponse> Card;
  FIELDS(UnitNumber, Card)
};

struct SabbathGetDemoBattleDataResponse {
  // A single user in the same form as an entry of the opponent list.
  Rec<SabbathUserResponse> TestBattleData;
  std::string Bg2dAssetName;
  FIELDS(TestBattleData, Bg2dAssetName)
};

struct SabbathGetNotFinishedResponse {
  bool Exists = false;
  FIELDS(Exists)
};

struct SabbathGetOpponentListResponse {
  std::vector<Rec<SabbathUserResponse>> OpponentList;
  int ConsecutiveWinsCount = 0;
  std::vector<Rec<SabbathVictoryRewardResponse>> SabbathVictoryRewardList;
  int DefaultDeckNumber = 0;
  std::string Bg2dAssetName;
  // Starts at 0 and so counts as unknown when the answer does not fill it, not as a limit of no
  // defeats.
  int SameUserLoseLimitCount = 0;  // below 1: unknown
  int RemainDailyBonusCount = 0;
  float DailyBonusSabbathScoreCoefficient = 0;
  std::vector<Rec<CommonItemResponse>> DailyBonusRewardList;
  int MinBonusRangeWinCount = 0;
  int MaxBonusRangeWinCount = 0;
  // One entry for each raised parameter, with its name and its percentage, instead of a field for
  // each.
  std::vector<Rec<SabbathWinCountBonusParameterResponse>> SabbathWinCountBonusParameters;
  FIELDS(OpponentList, ConsecutiveWinsCount, SabbathVictoryRewardList, DefaultDeckNumber, Bg2dAssetName,
         SameUserLoseLimitCount, RemainDailyBonusCount, DailyBonusSabbathScoreCoefficient, DailyBonusRewardList,
         MinBonusRangeWinCount, MaxBonusRangeWinCount, SabbathWinCountBonusParameters)
};

struct SabbathGetRankRewardListResponse {
  // Times are text in these records and must be parsed before they can be compared or counted
  // down.
  std::string EndTime;
  std::vector<Rec<SabbathRankRewardResponse>> RankRewardList;
  int MaxRewardCount = 0;
  FIELDS(EndTime, RankRewardList, MaxRewardCount)
};

struct SabbathGetSabbathHistoryResponse {
  std::vector<Rec<SabbathUserResponse>> AttackHistoryList;
  Rec<SabbathPastRecordResponse> PastRecord;
  FIELDS(AttackHistoryList, PastRecord)
};

// Answers "Sabbath/GetRankingList".
struct SabbathGetSabbathRankingListResponse {
  // The users are two levels down: the first one is WeeklyRankingList[0].RankingList[0], and each
  // outer entry is a ranking of its own.
  std::vector<Rec<SabbathRankingResponse>> WeeklyRankingList;
  FIELDS(WeeklyRankingList)
};

struct SabbathGetUpdateOpponentListInfoResponse {
  int LeftUpdateCount = 0;  // free ones, today
  std::vector<Rec<SabbathUpdateKindResponse>> UpdateKindList;
  // False until filled, so a fresh record never offers an update by accident.
  bool IsEnabled = false;
  std::string UpdateRecoveredTime;
  // A plain count: 5400 means 90 minutes.
  int UpdateRecoverInterval = 0;  // seconds
  FIELDS(LeftUpdateCount, UpdateKindList, IsEnabled, UpdateRecoveredTime, UpdateRecoverInterval)
};

struct SabbathInitializeSabbathRequest {
  int DeckNumber = 0;
  // Goes together with the kind below, since an opponent may be an Npc as well as a User.
  int OpponentUserId = 0;
  CorvaneServer::SabbathUserKind SabbathUserKind{};
  bool IsDemo = false;
  FIELDS(DeckNumber, OpponentUserId, SabbathUserKind, IsDemo)
};

struct SabbathPastRecordResponse {
  // Three records of one type, so swapping two of them compiles without complaint.
  Rec<SabbathRecordResponse> CurrentRecord;
  Rec<SabbathRecordResponse> PreviousRecord;
  Rec<SabbathRecordResponse> MaxRecord;
  FIELDS(CurrentRecord, PreviousRecord, MaxRecord)
};

struct SabbathRankingResponse {
  std::vector<Rec<SabbathUserResponse>> RankingList;
  FIELDS(RankingList)
};

struct SabbathRankResponse {
  std::string RankId;
  std::string RankName;
  int Score = 0;
  std::string SabbathRankAssetName;
  // The place among the players, while Score is the value counted; both start at 0.
  int Ranking = 0;
  FIELDS(RankId, RankName, Score, SabbathRankAssetName, Ranking)
};

// One row of the reward list. It carries no rank id, so the player's own row is found by
// IsPlayerRank and not by comparing ids with SabbathRankResponse.
struct SabbathRankRewardResponse {
  std::string SabbathRankName;
  std::string SabbathRankAssetName;
  int Score = 0;
  int MinRanking = 0;
  int MaxRanking = 0;
  bool IsPlayerRank = false;
  std::vector<Rec<CommonItemResponse>> RewardList;
  FIELDS(SabbathRankName, SabbathRankAssetName, Score, MinRanking, MaxRanking, IsPlayerRank, RewardList)
};

struct SabbathRecordResponse {
  int Ranking = 0;
  // Being text, it can tell a real "0" from no rate at all. Check for empty before adding the
  // sign: "62" becomes 62%, but an empty one must not become a lone sign.
  std::string WinRate;      // without the percent sign; empty: none yet
  std::string DefenseRate;  // likewise
  int Score = 0;
  std::string SabbathRankName;
  std::string SabbathRankAssetName;
  FIELDS(Ranking, WinRate, DefenseRate, Score, SabbathRankName, SabbathRankAssetName)
};

struct SabbathShopInfoResponse {
  // Needs the prefix for the same reason as SabbathUserKind above: the field hides the type of
  // that name.
  CorvaneServer::ShopKind ShopKind{};
  std::string ShopId;
  FIELDS(ShopKind, ShopId)
};

// Answers "Sabbath".
struct SabbathTopResponse {
  std::string EndTime;
  Rec<SabbathRankResponse> UserSabbathRank;
  // Also part of SabbathGetOpponentListResponse, as are the background and the remaining daily
  // bonuses. Whoever keeps both answers has two copies, of which the later answer's is the newer.
  int ConsecutiveWinsCount = 0;
  std::vector<Rec<DeckResponse>> DeckList;
  // A list in spite of its name: each entry is one unit with its number and card.
  std::vector<Rec<SabbathDefenseDeckResponse>> DefenseDeck;
  Rec<SabbathShopInfoResponse> SabbathShopInfo;
  std::string Bg2dAssetName;
  int RemainDailyBonusCount = 0;
  FIELDS(EndTime, UserSabbathRank, ConsecutiveWinsCount, DeckList, DefenseDeck, SabbathShopInfo, Bg2dAssetName,
         RemainDailyBonusCount)
};

struct SabbathUpdateKindResponse {
  SabbathOpponentUpdateKind UpdateKind{};
  // What an update of this kind costs, told as kind, id and amount.
  Rec<SabbathConsumeMoukoResponse> ConsumeMouko;
  FIELDS(UpdateKind, ConsumeMouko)
};

struct SabbathUpdateOpponentListRequest {
  // Has to be set before sending: the 0 it starts with is neither FREE nor JEWEL.
  SabbathOpponentUpdateKind OpponentUpdateKind{};
  FIELDS(OpponentUpdateKind)
};

// Shared by the opponent list, the history, the rankings and the demo battle, so a change here
// reaches all four.
struct SabbathUserResponse {
  Rec<UserProfileResponse> UserInfo;
  std::vector<Rec<SabbathDefenseUnitResponse>> DefenseUnitList;
  // Since false has a meaning of its own, an entry in which nobody set this reads as a defence.
  // Rely on it only where the answer is about past battles.
  bool IsAttack = false;  // false: the user was attacked
  SabbathResultKind ResultKind{};
  CorvaneServer::SabbathUserKind SabbathUserKind{};
  FIELDS(UserInfo, DefenseUnitList, IsAttack, ResultKind, SabbathUserKind)
};

struct SabbathVictoryRewardResponse {
  std::string SabbathRankName;
  std::string SabbathRankAssetName;
  Rec<CommonItemResponse> Reward;
  FIELDS(SabbathRankName, SabbathRankAssetName, Reward)
};

struct SabbathWeeklyRewardResponse {
  // The same record as on the top screen, so both can be shown by the same code.
  Rec<SabbathRankResponse> UserSabbathRank;
  std::vector<Rec<CommonItemResponse>> RewardList;
  FIELDS(UserSabbathRank, RewardList)
};

struct SabbathWinCountBonusParameterResponse {
  std::string ParameterKind;
  // Whole percent only: 15 stands for 15%, and a half percent cannot be told.
  int UpPercent = 0;
  FIELDS(ParameterKind, UpPercent)
};

}  // namespace CorvaneServer

// A new struct needs a line here and one in Arena.cpp, besides its declaration in fwd.h if a
// record further up uses it.
EXTERN_RECORD(CorvaneServer::SabbathBattleInitializeRequest);
EXTERN_RECORD(CorvaneServer::SabbathBattleMasterResponse);
EXTERN_RECORD(CorvaneServer::SabbathBattleResultResponse);
EXTERN_RECORD(CorvaneServer::SabbathBattleUserResultResponse);
EXTERN_RECORD(CorvaneServer::SabbathConsumeMoukoResponse);
EXTERN_RECORD(CorvaneServer::SabbathDefenseDeckResponse);
EXTERN_RECORD(CorvaneServer::SabbathDefenseUnitResponse);
EXTERN_RECORD(CorvaneServer::SabbathGetDemoBattleDataResponse);
EXTERN_RECORD(CorvaneServer::SabbathGetNotFinishedResponse);
EXTERN_RECORD(CorvaneServer::SabbathGetOpponentListResponse);
EXTERN_RECORD(CorvaneServer::SabbathGetRankRewardListResponse);
EXTERN_RECORD(CorvaneServer::SabbathGetSabbathHistoryResponse);
EXTERN_RECORD(CorvaneServer::SabbathGetSabbathRankingListResponse);
EXTERN_RECORD(CorvaneServer::SabbathGetUpdateOpponentListInfoResponse);
EXTERN_RECORD(CorvaneServer::SabbathInitializeSabbathRequest);
EXTERN_RECORD(CorvaneServer::SabbathPastRecordResponse);
EXTERN_RECORD(CorvaneServer::SabbathRankingResponse);
EXTERN_RECORD(CorvaneServer::SabbathRankResponse);
EXTERN_RECORD(CorvaneServer::SabbathRankRewardResponse);
EXTERN_RECORD(CorvaneServer::SabbathRecordResponse);
EXTERN_RECORD(CorvaneServer::SabbathShopInfoResponse);
EXTERN_RECORD(CorvaneServer::SabbathTopResponse);
EXTERN_RECORD(CorvaneServer::SabbathUpdateKindResponse);
EXTERN_RECORD(CorvaneServer::SabbathUpdateOpponentListRequest);
EXTERN_RECORD(CorvaneServer::SabbathUserResponse);
EXTERN_RECORD(CorvaneServer::SabbathVictoryRewardResponse);
EXTERN_RECORD(CorvaneServer::SabbathWeeklyRewardResponse);
EXTERN_RECORD(CorvaneServer::SabbathWinCountBonusParameterResponse);
