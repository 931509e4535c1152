/*
 * Declares the requests and answers for choosing a quest, a chapter, a stage, a deck and a lent
 * unit, along with those for solo raids. Selection runs from the quest list over chapters to
 * stages, and each later request repeats the kind and ids that the earlier answers supplied.
 * Answers are trees: a list response holds Rec handles to chapters or stages, which hold icons,
 * enemies and rewards in turn. Members start at zero, empty or absent, so a field the server did
 * not send cannot be told from one sent with that value, except for a Rec handle.
 */
#pragma once
#include "engine/reflect/Fields.h"
#include "game/net/records/Kinds.h"
#include "game/net/records/fwd.h"

namespace CorvaneServer {

// Counts from Sunday as 0, like tm_wday in the C library. Since a value-initialized member is 0
// too, an unfilled DayOfWeekKind reads as Sunday and not as unknown.
enum class QuestSelectorDayOfWeekKind {
  Sunday = 0,
  Monday = 1,
  Tuesday = 2,
  Wednesday = 3,
  Thursday = 4,
  Friday = 5,
  Saturday = 6,
};
ENUM_NAMES(QuestSelectorDayOfWeekKind, Sunday, Monday, Tuesday, Wednesday, Thursday, Friday, Saturday)

struct QuestSelectorChangeDifficultyKindRequest {
  // The type is qualified because the member has the same name. Inside the struct, plain QuestKind
  // means the member once it is declared, and C++ does not allow a name to change its meaning
  // within a class.
  CorvaneServer::QuestKind QuestKind{};
  QuestDifficultyKind DifficultyKind{};
  std::string ChapterId;
  FIELDS(QuestKind, DifficultyKind, ChapterId)
};

struct QuestSelectorChapterMissionCategoryResponse {
  // Joins the mission category to the chapter that has the same ChapterId in the chapter list.
  std::string ChapterId;
  Rec<MissionCategoryResponse> MissionCategory;
  FIELDS(ChapterId, MissionCategory)
};

struct QuestSelectorChapterResponse {
  std::string ChapterId;
  // Text, unlike StageNumber. Sorting by it compares characters, so "10" would come before "2"
  // unless it is converted first.
  std::string ChapterNumber;
  std::string ChapterName;
  Rec<QuestSelectorMonsterIconResponse> BossIcon;
  bool HasReleased = false;
  FIELDS(ChapterId, ChapterNumber, ChapterName, BossIcon, HasReleased)
};

struct QuestSelectorChooseLendUnitRequest {
  // The same number goes into TargetUserId of QuestSelectorInitializeStageRequest when a stage is
  // started with a lent unit.
  int TargetUserId = 0;
  FIELDS(TargetUserId)
};

struct QuestSelectorChooseLendUnitResponse {
  Rec<DeckUnitResponse> LendUnit;
  FIELDS(LendUnit)
};

struct QuestSelectorDayOfWeekResponse {
  QuestSelectorDayOfWeekKind DayOfWeekKind{};
  // A day can be listed and still be disabled, so its presence in a list is not enough: an entry
  // with DayOfWeekKind 3 and IsEnabled false means that Wednesday is not enabled.
  bool IsEnabled = false;
  FIELDS(DayOfWeekKind, IsEnabled)
};

struct QuestSelectorEnemyInfoResponse {
  int Lv = 0;
  std::string Name;
  ElementKind Element{};
  std::string ThumbnailAssetName;
  std::vector<Rec<SkillResponse>> SkillList;
  // Absent for other enemies. Reading through it then gives default values without an error, so
  // Has() decides whether there is anything to show.
  Rec<NymphEventEnemyInfoResponse> NymphEventEnemyInfo;  // nymph event only
  FIELDS(Lv, Name, Element, ThumbnailAssetName, SkillList, NymphEventEnemyInfo)
};

struct QuestSelectorGetChapterListRequest {
  CorvaneServer::QuestKind QuestKind{};
  FIELDS(QuestKind)
};

struct QuestSelectorGetChapterListResponse {
  std::vector<Rec<QuestSelectorChapterResponse>> ChapterList;
  QuestSelectorDayOfWeekKind DayOfWeekKind{};  // today
  std::string EndDateTime;
  // Refers to an entry of ChapterList by its ChapterId and not by its position, so the list has to
  // be searched for it.
  std::string AssignedChapterId;  // the chapter to open first
  FIELDS(ChapterList, DayOfWeekKind, EndDateTime, AssignedChapterId)
};

struct QuestSelectorGetChapterMissionCategoryListResponse {
  std::vector<Rec<QuestSelectorChapterMissionCategoryResponse>> ChapterMissionCategoryList;
  FIELDS(ChapterMissionCategoryList)
};

struct QuestSelectorGetNotFinishedResponse {
  // An absent answer also reads as false. Has() on the handle in Response tells a reply of "none"
  // from no reply.
  bool Exists = false;
  FIELDS(Exists)
};

struct QuestSelectorGetQuestListResponse {
  std::vector<Rec<QuestSelectorQuestInformationResponse>> QuestInformationList;
  FIELDS(QuestInformationList)
};

struct QuestSelectorGetRecommendDeckListRequest {
  CorvaneServer::QuestKind QuestKind{};
  std::string StageId;
  FIELDS(QuestKind, StageId)
};

struct QuestSelectorGetRecommendDeckListResponse {
  std::vector<Rec<QuestSelectorRecommendDeckResponse>> RecommendDeckList;
  FIELDS(RecommendDeckList)
};

struct QuestSelectorGetRewardListRequest {
  CorvaneServer::QuestKind QuestKind{};
  // Rewards are asked for by chapter and difficulty, without a stage. The weekday records are the
  // ones that split rewards by stage.
  std::string ChapterId;
  QuestDifficultyKind DifficultyKind{};
  FIELDS(QuestKind, ChapterId, DifficultyKind)
};

struct QuestSelectorGetRewardListResponse {
  std::vector<Rec<CommonItemResponse>> RewardList;
  FIELDS(RewardList)
};

struct QuestSelectorGetSpecialEffectCardListRequest {
  CorvaneServer::QuestKind QuestKind{};
  std::string QuestId;
  FIELDS(QuestKind, QuestId)
};

struct QuestSelectorGetSpecialEffectCardListResponse {
  std::vector<Rec<CardSpecialEffectCardResponse>> SpecialEffectCardList;
  FIELDS(SpecialEffectCardList)
};

struct QuestSelectorGetStageListRequest {
  CorvaneServer::QuestKind QuestKind{};
  std::string QuestId;
  std::string ChapterId;
  FIELDS(QuestKind, QuestId, ChapterId)
};

struct QuestSelectorGetStageListResponse {
  std::vector<Rec<QuestSelectorStageResponse>> StageList;
  QuestDifficultyKind CurrentDifficultyKind{};
  // Plain enumeration values and not records, so the list is written as an array of numbers.
  // CurrentDifficultyKind is sent separately and does not depend on the order here.
  std::vector<QuestDifficultyKind> SelectableDifficultyKindList;
  FIELDS(StageList, CurrentDifficultyKind, SelectableDifficultyKindList)
};

struct QuestSelectorGetWeekdayQuestInformationListResponse {
  std::vector<Rec<QuestSelectorWeekdayQuestInformationResponse>> WeekDayQuestInformationList;
  FIELDS(WeekDayQuestInformationList)
};

struct QuestSelectorInitializeStageRequest {
  int DeckNumber = 0;
  CorvaneServer::QuestKind QuestKind{};
  std::string StageId;
  int TargetUserId = 0;
  // Five separate members and not a list, so the JSON has five fixed keys. A slot left alone is
  // still written, as 0, and a later card does not move up into its place.
  int UserCardId1 = 0;
  int UserCardId2 = 0;
  int UserCardId3 = 0;
  int UserCardId4 = 0;
  int UserCardId5 = 0;
  bool IsDemo = false;
  FIELDS(DeckNumber, QuestKind, StageId, TargetUserId, UserCardId1, UserCardId2, UserCardId3, UserCardId4, UserCardId5,
         IsDemo)
};

struct QuestSelectorMonsterIconResponse {
  // The member name is also the JSON key. Changing its spelling would change the key that is read
  // and written.
  std::string ThubmnailAssetName;
  bool IsBoss = false;
  FIELDS(ThubmnailAssetName, IsBoss)
};

struct QuestSelectorQuestInformationResponse {
  // An int here, while the requests use the enumeration of the same name. Passing it on to a
  // request takes a cast, and the number may be one for which the enumeration has no name.
  int QuestKind = 0;
  int ListKind = 0;  // 1 regular button, 2 banner
  std::string QuestName;
  std::string BannerAssetName;
  Rec<CommonButtonResponse> Button;
  FIELDS(QuestKind, ListKind, QuestName, BannerAssetName, Button)
};

struct QuestSelectorRecommendDeckResponse {
  std::vector<Rec<QuestSelectorRecommendDeckUnitResponse>> RecommendUnit;
  FIELDS(RecommendUnit)
};

struct QuestSelectorRecommendDeckUnitResponse {
  int UnitNumber = 0;
  Rec<CardUserCardResponse> Card;
  // A value of its own, separate from Card.Has(), which says merely whether a card record came
  // along.
  bool HasCard = false;
  FIELDS(UnitNumber, Card, HasCard)
};

struct QuestSelectorStageResponse {
  std::string StageId;
  int StageNumber = 0;
  std::string StageName;
  bool IsBattle = false;
  bool IsBossBattle = false;
  bool HasReleased = false;
  bool HasCleared = false;
  int Stamina = 0;  // cost
  int DefaultDeckNumber = 0;
  std::string SelectUnitBg2dAssetName;
  std::string EpisodeChapterId;
  std::string EpisodeId;
  std::string EpisodeName;
  std::string EpisodeAssetName;
  std::string EpisodeIconAssetName;
  std::string EpisodeSummary;
  std::vector<Rec<CommonItemResponse>> FirstRewardList;
  bool IsRScene = false;
  // Empty by default, so a stage without enemies and one whose enemies were not sent look alike.
  // IsBattle and IsBossBattle state the type of stage directly.
  std::vector<Rec<QuestSelectorEnemyInfoResponse>> EnemyInfoList;
  FIELDS(StageId, StageNumber, StageName, IsBattle, IsBossBattle, HasReleased, HasCleared, Stamina, DefaultDeckNumber,
         SelectUnitBg2dAssetName, EpisodeChapterId, EpisodeId, EpisodeName, EpisodeAssetName, EpisodeIconAssetName,
         EpisodeSummary, FirstRewardList, IsRScene, EnemyInfoList)
};

struct QuestSelectorUpdateClearTimeRequest {
  CorvaneServer::QuestKind QuestKind{};
  std::string StageId;
  // A run of 1 minute 23 seconds is sent as 83.
  int ClearTime = 0;  // whole seconds
  FIELDS(QuestKind, StageId, ClearTime)
};

struct QuestSelectorWeekdayQuestInformationResponse {
  std::string ChapterId;
  std::string Name;
  Rec<QuestSelectorMonsterIconResponse> BossIcon;
  bool IsOpened = false;
  // Gives the days of the chapter with their IsEnabled flags, whereas IsOpened is the chapter's
  // own state and is not computed from this list here.
  std::vector<Rec<QuestSelectorDayOfWeekResponse>> ReleaseWeekOfDayList;
  std::vector<Rec<QuestSelectorWeekdayStageRewardResponse>> StageRewardList;
  FIELDS(ChapterId, Name, BossIcon, IsOpened, ReleaseWeekOfDayList, StageRewardList)
};

struct QuestSelectorWeekdayStageRewardResponse {
  int StageNumber = 0;
  std::vector<Rec<CommonItemResponse>> RewardList;
  FIELDS(StageNumber, RewardList)
};

struct SoloRaidGetScoreRankingRequest {
  CorvaneServer::QuestKind QuestKind{};
  std::string StageId;
  FIELDS(QuestKind, StageId)
};

struct SoloRaidGetScoreRankingResponse {
  std::vector<Rec<SoloRaidUserRankingResponse>> RankingList;
  FIELDS(RankingList)
};

struct SoloRaidGetStageInfoRequest {
  CorvaneServer::QuestKind QuestKind{};
  std::string QuestId;
  std::string ChapterId;
  FIELDS(QuestKind, QuestId, ChapterId)
};

struct SoloRaidGetStageInfoResponse {
  // The ordinary stage record, but a single one: a solo raid has one stage where a quest chapter
  // has a list. StageId for the score ranking request is taken from it.
  Rec<QuestSelectorStageResponse> Stage;
  std::string ChapterTopAssetName;
  std::string BossName;
  int BossLevel = 0;
  int MaxScore = 0;
  int BonusRewardSlotNumber = 0;
  int NextBonusRewardLevel = 0;  // boss level of the next slot; 0: no further one
  int LeftChallengeCount = 0;    // today
  int LimitTurn = 0;
  Rec<SoloRaidRewardInfoResponse> RewardInfo;
  FIELDS(Stage, ChapterTopAssetName, BossName, BossLevel, MaxScore, BonusRewardSlotNumber, NextBonusRewardLevel,
         LeftChallengeCount, LimitTurn, RewardInfo)
};

struct SoloRaidRewardInfoResponse {
  Rec<CommonItemResponse> DamageReward;
  // A list, whereas DamageReward is one item. The number of bonus slots is given by
  // BonusRewardSlotNumber in the stage info and need not be inferred from the length of this list.
  std::vector<Rec<CommonItemResponse>> BonusRewardList;
  FIELDS(DamageReward, BonusRewardList)
};

struct SoloRaidSlotReleaseBossLevelResponse {
  int BossLevel = 0;
  FIELDS(BossLevel)
};

struct SoloRaidUserRankingResponse {
  // The full profile record, so a ranking row has the name, icon, level and favourite card without
  // a further profile request.
  Rec<UserProfileResponse> UserInfo;
  int MaxScore = 0;
  std::vector<Rec<SoloRaidUserUnitResponse>> UnitList;
  FIELDS(UserInfo, MaxScore, UnitList)
};

struct SoloRaidUserUnitResponse {
  int UnitNumber = 0;
  Rec<CardUserCardResponse> Card;
  bool HasCard = false;
  FIELDS(UnitNumber, Card, HasCard)
};

struct SoloRaidBattleResultResponse {
  int TotalDamage = 0;
  bool IsBestRecord = false;
  Rec<CommonItemResponse> TotalDamageReward;  // its amount is the bells earned
  bool HasBeatedBoss = false;
  // Wrapped boss levels and not bare numbers, so each is read as entry->BossLevel.
  std::vector<Rec<SoloRaidSlotReleaseBossLevelResponse>> SlotReleaseBossLevelList;
  bool IsNewSlotOpened = false;
  FIELDS(TotalDamage, IsBestRecord, TotalDamageReward, HasBeatedBoss, SlotReleaseBossLevelList, IsNewSlotOpened)
};

}  // namespace CorvaneServer

// Keeps to the order of the structs above, as the RECORD lines in the source file do, so a gap
// shows when the lists are compared.
EXTERN_RECORD(CorvaneServer::QuestSelectorChangeDifficultyKindRequest);
EXTERN_RECORD(CorvaneServer::QuestSelectorChapterMissionCategoryResponse);
EXTERN_RECORD(CorvaneServer::QuestSelectorChapterResponse);
EXTERN_RECORD(CorvaneServer::QuestSelectorChooseLendUnitRequest);
EXTERN_RECORD(CorvaneServer::QuestSelectorChooseLendUnitResponse);
EXTERN_RECORD(CorvaneServer::QuestSelectorDayOfWeekResponse);
EXTERN_RECORD(CorvaneServer::QuestSelectorEnemyInfoResponse);
EXTERN_RECORD(CorvaneServer::QuestSelectorGetChapterListRequest);
EXTERN_RECORD(CorvaneServer::QuestSelectorGetChapterListResponse);
EXTERN_RECORD(CorvaneServer::QuestSelectorGetChapterMissionCategoryListResponse);
EXTERN_RECORD(CorvaneServer::QuestSelectorGetNotFinishedResponse);
EXTERN_RECORD(CorvaneServer::QuestSelectorGetQuestListResponse);
EXTERN_RECORD(CorvaneServer::QuestSelectorGetRecommendDeckListRequest);
EXTERN_RECORD(CorvaneServer::QuestSelectorGetRecommendDeckListResponse);
EXTERN_RECORD(CorvaneServer::QuestSelectorGetRewardListRequest);
EXTERN_RECORD(CorvaneServer::QuestSelectorGetRewardListResponse);
EXTERN_RECORD(CorvaneServer::QuestSelectorGetSpecialEffectCardListRequest);
EXTERN_RECORD(CorvaneServer::QuestSelectorGetSpecialEffectCardListResponse);
EXTERN_RECORD(CorvaneServer::QuestSelectorGetStageListRequest);
EXTERN_RECORD(CorvaneServer::QuestSelectorGetStageListResponse);
EXTERN_RECORD(CorvaneServer::QuestSelectorGetWeekdayQuestInformationListResponse);
EXTERN_RECORD(CorvaneServer::QuestSelectorInitializeStageRequest);
EXTERN_RECORD(CorvaneServer::QuestSelectorMonsterIconResponse);
EXTERN_RECORD(CorvaneServer::QuestSelectorQuestInformationResponse);
EXTERN_RECORD(CorvaneServer::QuestSelectorRecommendDeckResponse);
EXTERN_RECORD(CorvaneServer::QuestSelectorRecommendDeckUnitResponse);
EXTERN_RECORD(CorvaneServer::QuestSelectorStageResponse);
EXTERN_RECORD(CorvaneServer::QuestSelectorUpdateClearTimeRequest);
EXTERN_RECORD(CorvaneServer::QuestSelectorWeekdayQuestInformationResponse);
EXTERN_RECORD(CorvaneServer::QuestSelectorWeekdayStageRewardResponse);
EXTERN_RECORD(CorvaneServer::SoloRaidGetScoreRankingRequest);
EXTERN_RECORD(CorvaneServer::SoloRaidGetScoreRankingResponse);
EXTERN_RECORD(CorvaneServer::SoloRaidGetStageInfoRequest);
EXTERN_RECORD(CorvaneServer::SoloRaidGetStageInfoResponse);
EXTERN_RECORD(CorvaneServer::SoloRaidRewardInfoResponse);
EXTERN_RECORD(CorvaneServer::SoloRaidSlotReleaseBossLevelResponse);
EXTERN_RECORD(CorvaneServer::SoloRaidUserRankingResponse);
EXTERN_RECORD(CorvaneServer::SoloRaidUserUnitResponse);
EXTERN_RECORD(CorvaneServer::SoloRaidBattleResultResponse);
