/*
 * Declares the request and answer records of four kinds of event: box gacha, nymph, rune and
 * tower. The top records are the roots: they hold schedule, graphics and episodes, and reach
 * stages, items and ranks through nested Rec records. Requests carry only ids and choices, much of
 * which a previous answer supplied under the same field name. Each struct repeats its members in
 * FIELDS, so a member added to the struct has to be added there too, or code working from that
 * list will not see it. Records may refer to ones defined further down, because Rec is used with
 * the forward declarations.
 */
#pragma once
#include "engine/reflect/Fields.h"
#include "game/net/records/Kinds.h"
#include "game/net/records/fwd.h"

namespace CorvaneServer {

// Five separate lists of the same action type, one for each occasion. A list may be empty, so code
// that picks an action from it has to check the size first.
struct BoxGachaEventCharacterEventResponse {
  std::vector<Rec<CommonCharacterActionResponse>> Click;
  std::vector<Rec<CommonCharacterActionResponse>> Wait;
  std::vector<Rec<CommonCharacterActionResponse>> Quest;
  std::vector<Rec<CommonCharacterActionResponse>> Boss;
  std::vector<Rec<CommonCharacterActionResponse>> Gacha;
  FIELDS(Click, Wait, Quest, Boss, Gacha)
};

// QuestId and BoxId together name the box, the same pair that BoxGachaEventResetGachaRequest uses.
struct BoxGachaEventExecuteGachaRequest {
  std::string QuestId;
  std::string BoxId;
  // Must be set by the caller, since the default asks for 0 draws.
  int DrawCount = 0;
  FIELDS(QuestId, BoxId, DrawCount)
};

// Brings back the state after the draw along with the results, so the button, the ticket count and
// the lineup can be replaced from this one answer without asking for the details again.
struct BoxGachaEventExecuteGachaResponse {
  std::vector<Rec<BoxGachaEventItemResponse>> ResultList;
  int GachaTicketCount = 0;
  int CurrentCount = 0;
  // The type is written with its namespace because the member has the same name. Inside the struct
  // the plain name means the member, and using it for both would be ill-formed.
  Rec<CorvaneServer::GachaButtonResponse> GachaButtonResponse;
  Rec<BoxGachaEventLineupResponse> CurrentLineup;
  FIELDS(ResultList, GachaTicketCount, CurrentCount, GachaButtonResponse, CurrentLineup)
};

struct BoxGachaEventGetGachaDetailRequest {
  std::string QuestId;
  FIELDS(QuestId)
};

struct BoxGachaEventGetGachaDetailResponse {
  // The id that the execute and reset requests send back as their BoxId.
  std::string BoxId;
  std::string GachaDetailAssetName;
  Rec<GachaOwnItemResponse> OwnConsumeItem;
  std::vector<Rec<GachaButtonResponse>> GachaButtonList;
  std::string GachaEndTime;
  std::string NextCondition;
  // One box as it stands now. AllLineup holds records of the same type for the whole series, so
  // the two lists of items must not be added together.
  Rec<BoxGachaEventLineupResponse> CurrentLineup;
  std::vector<Rec<BoxGachaEventLineupResponse>> AllLineup;
  FIELDS(BoxId, GachaDetailAssetName, OwnConsumeItem, GachaButtonList, GachaEndTime, NextCondition, CurrentLineup,
         AllLineup)
};

struct BoxGachaEventGetNormalQuestListRequest {
  std::string QuestId;
  FIELDS(QuestId)
};

// Same stage type as the boss list and the top answer, so one piece of code can read the stages of
// all three.
struct BoxGachaEventGetNormalQuestListResponse {
  CorvaneServer::QuestKind QuestKind{};
  std::string ChapterId;
  std::vector<Rec<BoxGachaEventStageResponse>> StageList;
  std::string NextCondition;
  FIELDS(QuestKind, ChapterId, StageList, NextCondition)
};

struct BoxGachaEventItemResponse {
  Rec<CommonItemResponse> BoxItem;
  // Goes with RemainCount: if two items have this flag and their RemainCount values are 0 and 3,
  // the box cannot be changed yet. Items without the flag do not hold it back.
  bool CanResetItem = false;  // the box may be changed once all of these are drawn
  // Counts down towards 0 while TotalCount stays as the size of the start; 3 of 10 means that 7
  // have been drawn.
  int RemainCount = 0;
  int TotalCount = 0;
  FIELDS(BoxItem, CanResetItem, RemainCount, TotalCount)
};

struct BoxGachaEventLineupResponse {
  std::string BoxName;
  // An ordinal and not an amount: 2 means the second box, not two boxes.
  int BoxCount = 0;  // number of the box
  std::vector<Rec<BoxGachaEventItemResponse>> BoxItemList;
  FIELDS(BoxName, BoxCount, BoxItemList)
};

struct BoxGachaEventResetGachaRequest {
  std::string QuestId;
  std::string BoxId;
  FIELDS(QuestId, BoxId)
};

// Wraps the general quest stage and adds the values that this event needs, both for normal stages
// and for bosses.
struct BoxGachaEventStageResponse {
  Rec<QuestSelectorStageResponse> Stage;
  std::string DifficultyText;
  // Text because it has to express a third state: empty is unlimited, while "0" means no plays are
  // left. Test for empty before converting it to a number.
  std::string RemainPlayCount;  // today; empty: unlimited
  int CurrentHp = 0;
  // Starts at 0, so a health bar computed as CurrentHp / TotalHp has to check for 0 first.
  int TotalHp = 0;
  int DefeatedCount = 0;
  int ConsumeBossTicketCount = 0;
  std::string StageStartDateTime;
  FIELDS(Stage, DifficultyText, RemainPlayCount, CurrentHp, TotalHp, DefeatedCount, ConsumeBossTicketCount,
         StageStartDateTime)
};

// Body of "BoxGachaEvent".
struct BoxGachaEventTopRequest {
  std::string QuestId;
  FIELDS(QuestId)
};

// Answers "BoxGachaEvent".
struct BoxGachaEventTopResponse {
  // Qualified for the same reason as GachaButtonResponse above: the member takes the name of its
  // type. QuestKind further down follows the same pattern.
  CorvaneServer::CharacterKind CharacterKind{};
  int CardId = 0;
  std::string Costume3dId;
  Rec<BoxGachaEventCharacterEventResponse> CharacterEvent;
  QuestSelectorQuestScheduleKind ScheduleKind{};
  std::string EventEndTime;
  std::string BgAssetName;
  std::string BgOptionPrefabAssetName;
  CorvaneServer::QuestKind QuestKind{};
  // The value that the other requests of this event carry as QuestId.
  std::string QuestId;
  std::string ChapterId;
  std::vector<Rec<BoxGachaEventStageResponse>> StageList;
  std::vector<Rec<CardSpecialEffectCardDetailResponse>> SpecialEffectAppealInfo;
  Rec<EpisodeEpisodeResponse> OpeningEpisode;
  Rec<EpisodeEpisodeResponse> EndingEpisode;
  // Belongs to the episodes, whereas ChapterId above belongs to the quest. The two are not
  // interchangeable.
  std::string EpisodeChapterId;
  bool IsFirstTime = false;
  std::string Caution;
  std::string NextCondition;
  // False by default, so an answer that does not fill it leaves the boss part switched off.
  bool IsBossEnabled = false;
  FIELDS(CharacterKind, CardId, Costume3dId, CharacterEvent, ScheduleKind, EventEndTime, BgAssetName,
         BgOptionPrefabAssetName, QuestKind, QuestId, ChapterId, StageList, SpecialEffectAppealInfo, OpeningEpisode,
         EndingEpisode, EpisodeChapterId, IsFirstTime, Caution, NextCondition, IsBossEnabled)
};

struct BoxGachaEventGetBossBattleListRequest {
  std::string QuestId;
  FIELDS(QuestId)
};

// Like the normal quest list, but with the special effect cards added, which the normal list
// lacks.
struct BoxGachaEventGetBossBattleListResponse {
  CorvaneServer::QuestKind QuestKind{};
  std::string ChapterId;
  std::vector<Rec<BoxGachaEventStageResponse>> StageList;
  std::vector<Rec<CardSpecialEffectCardDetailResponse>> SpecialEffectAppealInfo;
  std::string NextCondition;  // hint about the next unlock
  FIELDS(QuestKind, ChapterId, StageList, SpecialEffectAppealInfo, NextCondition)
};

struct BoxGachaEventBattleResultResponse {
  std::string BossName;
  std::string DifficultyText;
  int BossMaxHp = 0;
  // With BossMaxHp 1000 and BossRemainHp 250 the boss has lost 750 in total. That is not
  // necessarily the damage of this battle alone, as the health before it is not part of the
  // record.
  int BossRemainHp = 0;  // after the battle
  int ChallengeCount = 0;
  // Paired by position with a list that lives outside this record: entry 2 here adds to victory
  // reward 2. Sorting or filtering one list without the other breaks the pairing.
  std::vector<Rec<CommonItemResponse>> AdditionalVictoryRewardList;  // bonus on the victory reward of the same index
  FIELDS(BossName, DifficultyText, BossMaxHp, BossRemainHp, ChallengeCount, AdditionalVictoryRewardList)
};

struct NymphEventEnemyInfoResponse {
  int BonusPoint = 0;
  std::string BonusPointAssetName;
  std::string BonusPointName;
  FIELDS(BonusPoint, BonusPointAssetName, BonusPointName)
};

// The rows lie two levels down: RankingList[0].UserRankList[4] is the fifth row of the first
// ranking.
struct NymphEventGetRankingListResponse {
  std::vector<Rec<NymphEventRankingResponse>> RankingList;
  FIELDS(RankingList)
};

struct NymphEventGetRankRewardListResponse {
  std::vector<Rec<NymphEventRankRewardResponse>> RewardList;
  FIELDS(RewardList)
};

struct NymphEventRankingResponse {
  std::vector<Rec<NymphEventUserRankResponse>> UserRankList;
  FIELDS(UserRankList)
};

// One band of ranks with its rewards. Both ends start at 0, while NymphEventBattleResultResponse
// uses rank 0 for no rank, so a filled band should not be looked up with 0.
struct NymphEventRankRewardResponse {
  int RankRangeMin = 0;
  int RankRangeMax = 0;
  std::vector<Rec<CommonItemResponse>> RewardList;
  int BorderPoint = 0;
  FIELDS(RankRangeMin, RankRangeMax, RewardList, BorderPoint)
};

// Answers "NymphEvent".
struct NymphEventTopResponse {
  std::string QuestId;
  std::vector<Rec<QuestSelectorStageResponse>> StageList;
  std::string EpisodeChapterId;
  std::vector<Rec<EpisodeEpisodeResponse>> EpisodeList;
  QuestSelectorQuestScheduleKind ScheduleKind{};
  std::string EventEndTime;
  std::string TopGraphicAssetName;
  std::string TopBgAssetName;
  std::string BonusPointAssetName;
  std::string BonusPointName;
  // The player's own row, in the same type as the rows of the ranking list, so both can be drawn
  // alike.
  Rec<NymphEventUserRankResponse> UserEventRank;
  Rec<CommonButtonResponse> MissionButton;
  std::vector<Rec<MissionCategoryResponse>> MissionCategoryList;
  Rec<EpisodeEpisodeResponse> OpeningEpisode;
  Rec<EpisodeEpisodeResponse> EndingEpisode;
  Rec<CommonButtonResponse> ShopButton;
  // Kept apart from TotalBonusPoint. Neither is derived from the other here, so both have to be
  // refreshed together.
  int CurrentBonusPoint = 0;
  int TotalBonusPoint = 0;
  FIELDS(QuestId, StageList, EpisodeChapterId, EpisodeList, ScheduleKind, EventEndTime, TopGraphicAssetName,
         TopBgAssetName, BonusPointAssetName, BonusPointName, UserEventRank, MissionButton, MissionCategoryList,
         OpeningEpisode, EndingEpisode, ShopButton, CurrentBonusPoint, TotalBonusPoint)
};

struct NymphEventUserRankResponse {
  int Rank = 0;
  int Point = 0;
  Rec<UserProfileResponse> UserInfo;
  FIELDS(Rank, Point, UserInfo)
};

// Event data for the battle itself. The targets are tied to battle units by UnitId, not by their
// position in the list, so a unit has to be searched for and may have no entry.
struct NymphEventBattleMasterResponse {
  std::vector<Rec<NymphEventBattleEventTargetResponse>> EventTargetList;
  int InitialEventPoint = 0;
  int GetEventPoint = 0;
  FIELDS(EventTargetList, InitialEventPoint, GetEventPoint)
};

struct NymphEventBattleEventTargetResponse {
  int UnitId = 0;  // the battle unit that drops the points
  int DropEventPoint = 0;
  bool IsRareTarget = false;
  FIELDS(UnitId, DropEventPoint, IsRareTarget)
};

// The amount after the battle is not sent but follows as InitialEventPoint + GetEventPoint: 1200
// before and 300 earned give 1500. Adding GetEventPoint to an amount that is already updated would
// count it twice.
struct NymphEventBattleResultResponse {
  int InitialEventPoint = 0;  // before the battle
  int GetEventPoint = 0;      // earned in the battle
  int Rank = 0;               // 0: none
  // Defaults to false, so an unfilled record reads as an event that is over.
  bool InPeriod = false;      // the event still runs
  FIELDS(InitialEventPoint, GetEventPoint, Rank, InPeriod)
};

struct RuneEventChapterResponse {
  std::string ChapterId;
  int ChapterNumber = 0;
  std::string ChapterName;
  std::string ChapterBgAssetName;
  std::vector<Rec<QuestSelectorStageResponse>> StageList;
  FIELDS(ChapterId, ChapterNumber, ChapterName, ChapterBgAssetName, StageList)
};

// Names one item by kind and id, both as text. It carries no amount; the amounts are in
// RuneEventItemConsumeAmountResponse.
struct RuneEventGenerateRuneConsumeItemRequest {
  std::string MoukoKind;
  std::string MoukoId;
  FIELDS(MoukoKind, MoukoId)
};

struct RuneEventGenerateRuneRequest {
  Rec<RuneEventGenerateRuneConsumeItemRequest> MainConsumeItem;
  // The vector itself sets no limit, but the amounts record has only two sub slots, Sub1 and Sub2.
  std::vector<Rec<RuneEventGenerateRuneConsumeItemRequest>> SubConsumeList;
  bool IsUseStrongDrug = false;
  FIELDS(MainConsumeItem, SubConsumeList, IsUseStrongDrug)
};

// Returns the new rune and nothing about the stock. An ItemInfo kept from an earlier answer still
// shows the amounts from before the generation.
struct RuneEventGenerateRuneResponse {
  Rec<CommonItemResponse> Rune;
  FIELDS(Rune)
};

struct RuneEventGetRuneGenerateInfoResponse {
  Rec<RuneEventItemInfoResponse> ItemInfo;
  Rec<RuneEventItemConsumeAmountResponse> ItemConsumeAmount;
  std::string BgAssetName;
  std::string FrontAssetName;
  std::string GeneratorAssetName;
  std::string EndDateTime;
  FIELDS(ItemInfo, ItemConsumeAmount, BgAssetName, FrontAssetName, GeneratorAssetName, EndDateTime)
};

// One number for the main item and one for each of the two sub slots, matching the split into main
// and sub items in the generate request.
struct RuneEventItemConsumeAmountResponse {
  int MainEffectAmount = 0;
  int Sub1EffectAmount = 0;
  int Sub2EffectAmount = 0;
  FIELDS(MainEffectAmount, Sub1EffectAmount, Sub2EffectAmount)
};

// Shared by the top answer and the generate info, so two copies can be held at once and the one
// fetched later is the fresher.
struct RuneEventItemInfoResponse {
  std::vector<Rec<RuneEventRuneFragmentItemResponse>> RuneFragmentList;
  // Sent as its own number beside the list, so changing an entry of RuneFragmentList locally
  // leaves it unchanged.
  int TotalRuneFragmentAmount = 0;
  Rec<CommonItemResponse> StrongDrug;
  FIELDS(RuneFragmentList, TotalRuneFragmentAmount, StrongDrug)
};

struct RuneEventRuneFragmentItemResponse {
  Rec<CommonItemResponse> RuneFragment;
  std::string EffectKind;
  std::string ResultRuneIconAssetName;
  FIELDS(RuneFragment, EffectKind, ResultRuneIconAssetName)
};

// Answers "RuneEvent".
struct RuneEventTopResponse {
  std::string QuestId;
  std::vector<Rec<RuneEventChapterResponse>> ChapterList;
  QuestSelectorQuestScheduleKind ScheduleKind{};
  std::string EventEndTime;
  std::string TopGraphicAssetName;
  Rec<RuneEventItemInfoResponse> ItemInfo;
  Rec<CommonButtonResponse> MissionButton;
  std::vector<Rec<MissionCategoryResponse>> MissionCategoryList;
  Rec<EpisodeEpisodeResponse> OpeningEpisode;
  bool IsFirstTime = false;
  std::string Caution;
  FIELDS(QuestId, ChapterList, ScheduleKind, EventEndTime, TopGraphicAssetName, ItemInfo, MissionButton,
         MissionCategoryList, OpeningEpisode, IsFirstTime, Caution)
};

struct TowerCaptureInfoResponse {
  // Text, as in TowerFirstRewardFloorResponse, while TowerTopResponse counts floors as int.
  // Comparing them needs a conversion.
  std::string Floor;
  std::vector<Rec<QuestSelectorEnemyInfoResponse>> EnemyInfoList;
  std::vector<Rec<TowerFirstClearCardResponse>> FirstClearCardRanking;
  FIELDS(Floor, EnemyInfoList, FirstClearCardRanking)
};

// The choice is meant to come from SelectableDifficultyKindList of the top answer, and QuestId is
// a field of that answer as well. The defaults are only placeholders, so fill in all three before
// sending.
struct TowerChangeDifficultyKindRequest {
  CorvaneServer::QuestKind QuestKind{};
  QuestDifficultyKind DifficultyKind{};
  std::string QuestId;
  FIELDS(QuestKind, DifficultyKind, QuestId)
};

struct TowerFirstClearCardResponse {
  Rec<CardUserCardResponse> Card;
  // Already formatted text, so it cannot be sorted or summed as a number without parsing it.
  std::string UseRate;
  FIELDS(Card, UseRate)
};

struct TowerFirstRewardFloorResponse {
  std::string Floor;
  std::vector<Rec<CommonItemResponse>> FirstRewardList;
  FIELDS(Floor, FirstRewardList)
};

struct TowerGetCaptureInfoResponse {
  std::vector<Rec<TowerCaptureInfoResponse>> CaptureInfoList;
  FIELDS(CaptureInfoList)
};

// Answers "Tower/GetFirstRewardList".
struct TowerGetFirstRewardResponse {
  std::vector<Rec<TowerFirstRewardFloorResponse>> FirstRewardFloorList;
  FIELDS(FirstRewardFloorList)
};

// Adds tower values around the general stage. Both flags start false, so an unfilled stage is
// neither ready nor shown with a first reward.
struct TowerStageResponse {
  Rec<QuestSelectorStageResponse> Stage;
  bool IsDisplayFirstReward = false;
  bool IsReady = false;
  int ClearedUserNumber = 0;
  FIELDS(Stage, IsDisplayFirstReward, IsReady, ClearedUserNumber)
};

// Answers "Tower".
struct TowerTopResponse {
  std::string QuestId;
  std::vector<Rec<TowerStageResponse>> StageList;
  QuestDifficultyKind CurrentDifficultyKind{};
  // Holds the values directly and not in Rec, as they are plain kinds and not records.
  std::vector<QuestDifficultyKind> SelectableDifficultyKindList;
  QuestSelectorQuestScheduleKind ScheduleKind{};
  std::string EventEndTime;
  // Since number and unit arrive as two texts, neither is suited to a running countdown; they go
  // on screen side by side.
  std::string LeftDateTime;  // until the reset, shown as it is
  std::string LeftDateTimeUnit;
  std::string TopGraphicAssetName;
  std::string BgAssetName;
  Rec<EpisodeEpisodeResponse> OpeningEpisode;
  Rec<EpisodeEpisodeResponse> EndingEpisode;
  std::string EpisodeChapterId;
  // Independent of IsFirstTimeFinish. The episode fields say which episode to play and these flags
  // say whether to play it, so the presence of an episode alone is no reason to start it.
  bool IsFirstTime = false;        // the opening episode is due
  bool IsFirstTimeFinish = false;  // the ending episode is due
  int CurrentFloorNumber = 0;
  int MaxFloorNumber = 0;
  std::string SpecialScheduleIconAssetName;
  FIELDS(QuestId, StageList, CurrentDifficultyKind, SelectableDifficultyKindList, ScheduleKind, EventEndTime,
         LeftDateTime, LeftDateTimeUnit, TopGraphicAssetName, BgAssetName, OpeningEpisode, EndingEpisode,
         EpisodeChapterId, IsFirstTime, IsFirstTimeFinish, CurrentFloorNumber, MaxFloorNumber,
         SpecialScheduleIconAssetName)
};

}  // namespace CorvaneServer

// One line for each struct above, each matched by a RECORD line in Events.cpp. They stand after
// the namespace is closed, hence the full names.
EXTERN_RECORD(CorvaneServer::BoxGachaEventCharacterEventResponse);
EXTERN_RECORD(CorvaneServer::BoxGachaEventExecuteGachaRequest);
EXTERN_RECORD(CorvaneServer::BoxGachaEventExecuteGachaResponse);
EXTERN_RECORD(CorvaneServer::BoxGachaEventGetGachaDetailRequest);
EXTERN_RECORD(CorvaneServer::BoxGachaEventGetGachaDetailResponse);
EXTERN_RECORD(CorvaneServer::BoxGachaEventGetNormalQuestListRequest);
EXTERN_RECORD(CorvaneServer::BoxGachaEventGetNormalQuestListResponse);
EXTERN_RECORD(CorvaneServer::BoxGachaEventItemResponse);
EXTERN_RECORD(CorvaneServer::BoxGachaEventLineupResponse);
EXTERN_RECORD(CorvaneServer::BoxGachaEventResetGachaRequest);
EXTERN_RECORD(CorvaneServer::BoxGachaEventStageResponse);
EXTERN_RECORD(CorvaneServer::BoxGachaEventTopRequest);
EXTERN_RECORD(CorvaneServer::BoxGachaEventTopResponse);
EXTERN_RECORD(CorvaneServer::BoxGachaEventGetBossBattleListRequest);
EXTERN_RECORD(CorvaneServer::BoxGachaEventGetBossBattleListResponse);
EXTERN_RECORD(CorvaneServer::BoxGachaEventBattleResultResponse);
EXTERN_RECORD(CorvaneServer::NymphEventEnemyInfoResponse);
EXTERN_RECORD(CorvaneServer::NymphEventGetRankingListResponse);
EXTERN_RECORD(CorvaneServer::NymphEventGetRankRewardListResponse);
EXTERN_RECORD(CorvaneServer::NymphEventRankingResponse);
EXTERN_RECORD(CorvaneServer::NymphEventRankRewardResponse);
EXTERN_RECORD(CorvaneServer::NymphEventTopResponse);
EXTERN_RECORD(CorvaneServer::NymphEventUserRankResponse);
EXTERN_RECORD(CorvaneServer::NymphEventBattleMasterResponse);
EXTERN_RECORD(CorvaneServer::NymphEventBattleEventTargetResponse);
EXTERN_RECORD(CorvaneServer::NymphEventBattleResultResponse);
EXTERN_RECORD(CorvaneServer::RuneEventChapterResponse);
EXTERN_RECORD(CorvaneServer::RuneEventGenerateRuneConsumeItemRequest);
EXTERN_RECORD(CorvaneServer::RuneEventGenerateRuneRequest);
EXTERN_RECORD(CorvaneServer::RuneEventGenerateRuneResponse);
EXTERN_RECORD(CorvaneServer::RuneEventGetRuneGenerateInfoResponse);
EXTERN_RECORD(CorvaneServer::RuneEventItemConsumeAmountResponse);
EXTERN_RECORD(CorvaneServer::RuneEventItemInfoResponse);
EXTERN_RECORD(CorvaneServer::RuneEventRuneFragmentItemResponse);
EXTERN_RECORD(CorvaneServer::RuneEventTopResponse);
EXTERN_RECORD(CorvaneServer::TowerCaptureInfoResponse);
EXTERN_RECORD(CorvaneServer::TowerChangeDifficultyKindRequest);
EXTERN_RECORD(CorvaneServer::TowerFirstClearCardResponse);
EXTERN_RECORD(CorvaneServer::TowerFirstRewardFloorResponse);
EXTERN_RECORD(CorvaneServer::TowerGetCaptureInfoResponse);
EXTERN_RECORD(CorvaneServer::TowerGetFirstRewardResponse);
EXTERN_RECORD(CorvaneServer::TowerStageResponse);
EXTERN_RECORD(CorvaneServer::TowerTopResponse);
