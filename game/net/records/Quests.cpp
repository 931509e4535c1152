/*
 * Emits the RECORD entries for the quest selection and solo raid records, matching the
 * EXTERN_RECORD lines of their header one for one. The further includes are there because these
 * records hold handles to cards, common items, decks, events, missions and profiles.
 */
#include "game/net/records/Quests.h"

#include "game/net/records/Cards.h"
#include "game/net/records/Common.h"
#include "game/net/records/Decks.h"
#include "game/net/records/Events.h"
#include "game/net/records/Missions.h"
#include "game/net/records/Profiles.h"

RECORD(CorvaneServer::QuestSelectorChangeDifficultyKindRequest);
RECORD(CorvaneServer::QuestSelectorChapterMissionCategoryResponse);
RECORD(CorvaneServer::QuestSelectorChapterResponse);
RECORD(CorvaneServer::QuestSelectorChooseLendUnitRequest);
RECORD(CorvaneServer::QuestSelectorChooseLendUnitResponse);
RECORD(CorvaneServer::QuestSelectorDayOfWeekResponse);
// Reaches into other groups twice, through the skills of the enemy and through its nymph event
// details.
RECORD(CorvaneServer::QuestSelectorEnemyInfoResponse);
RECORD(CorvaneServer::QuestSelectorGetChapterListRequest);
RECORD(CorvaneServer::QuestSelectorGetChapterListResponse);
RECORD(CorvaneServer::QuestSelectorGetChapterMissionCategoryListResponse);
RECORD(CorvaneServer::QuestSelectorGetNotFinishedResponse);
RECORD(CorvaneServer::QuestSelectorGetQuestListResponse);
RECORD(CorvaneServer::QuestSelectorGetRecommendDeckListRequest);
RECORD(CorvaneServer::QuestSelectorGetRecommendDeckListResponse);
RECORD(CorvaneServer::QuestSelectorGetRewardListRequest);
RECORD(CorvaneServer::QuestSelectorGetRewardListResponse);
RECORD(CorvaneServer::QuestSelectorGetSpecialEffectCardListRequest);
RECORD(CorvaneServer::QuestSelectorGetSpecialEffectCardListResponse);
RECORD(CorvaneServer::QuestSelectorGetStageListRequest);
RECORD(CorvaneServer::QuestSelectorGetStageListResponse);
RECORD(CorvaneServer::QuestSelectorGetWeekdayQuestInformationListResponse);
RECORD(CorvaneServer::QuestSelectorInitializeStageRequest);
RECORD(CorvaneServer::QuestSelectorMonsterIconResponse);
RECORD(CorvaneServer::QuestSelectorQuestInformationResponse);
RECORD(CorvaneServer::QuestSelectorRecommendDeckResponse);
RECORD(CorvaneServer::QuestSelectorRecommendDeckUnitResponse);
// Used in two answers: as an element of the stage list and as the single Stage of a solo raid.
RECORD(CorvaneServer::QuestSelectorStageResponse);
RECORD(CorvaneServer::QuestSelectorUpdateClearTimeRequest);
RECORD(CorvaneServer::QuestSelectorWeekdayQuestInformationResponse);
RECORD(CorvaneServer::QuestSelectorWeekdayStageRewardResponse);
// The solo raid records share this file because they reuse the quest stage record and the common
// items used for quest rewards.
RECORD(CorvaneServer::SoloRaidGetScoreRankingRequest);
RECORD(CorvaneServer::SoloRaidGetScoreRankingResponse);
RECORD(CorvaneServer::SoloRaidGetStageInfoRequest);
RECORD(CorvaneServer::SoloRaidGetStageInfoResponse);
RECORD(CorvaneServer::SoloRaidRewardInfoResponse);
RECORD(CorvaneServer::SoloRaidSlotReleaseBossLevelResponse);
// Its UserInfo is a whole profile record, which accounts for the include of Profiles.h.
RECORD(CorvaneServer::SoloRaidUserRankingResponse);
RECORD(CorvaneServer::SoloRaidUserUnitResponse);
RECORD(CorvaneServer::SoloRaidBattleResultResponse);
