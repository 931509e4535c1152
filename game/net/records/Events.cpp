/*
 * Holds the RECORD lines for the event records declared in Events.h, one for each EXTERN_RECORD
 * there. The event header names records of other groups, such as items, episodes and quest stages,
 * only inside Rec, so the headers of those groups are included here, ahead of the RECORD lines. A
 * new event record needs its line in both files.
 */
#include "game/net/records/Events.h"

#include "game/net/records/Cards.h"
#include "game/net/records/Common.h"
#include "game/net/records/Episodes.h"
#include "game/net/records/Gacha.h"
#include "game/net/records/Missions.h"
#include "game/net/records/Profiles.h"
#include "game/net/records/Quests.h"

// The lines keep the order of the EXTERN_RECORD list in the header, so the two can be compared
// side by side. The namespace is spelled out because they stand outside it.
RECORD(CorvaneServer::BoxGachaEventCharacterEventResponse);
RECORD(CorvaneServer::BoxGachaEventExecuteGachaRequest);
RECORD(CorvaneServer::BoxGachaEventExecuteGachaResponse);
RECORD(CorvaneServer::BoxGachaEventGetGachaDetailRequest);
RECORD(CorvaneServer::BoxGachaEventGetGachaDetailResponse);
RECORD(CorvaneServer::BoxGachaEventGetNormalQuestListRequest);
RECORD(CorvaneServer::BoxGachaEventGetNormalQuestListResponse);
RECORD(CorvaneServer::BoxGachaEventItemResponse);
RECORD(CorvaneServer::BoxGachaEventLineupResponse);
RECORD(CorvaneServer::BoxGachaEventResetGachaRequest);
RECORD(CorvaneServer::BoxGachaEventStageResponse);
RECORD(CorvaneServer::BoxGachaEventTopRequest);
RECORD(CorvaneServer::BoxGachaEventTopResponse);
RECORD(CorvaneServer::BoxGachaEventGetBossBattleListRequest);
RECORD(CorvaneServer::BoxGachaEventGetBossBattleListResponse);
RECORD(CorvaneServer::BoxGachaEventBattleResultResponse);
// The three battle records close this group, after the ranking and top records, as they do in the
// header.
RECORD(CorvaneServer::NymphEventEnemyInfoResponse);
RECORD(CorvaneServer::NymphEventGetRankingListResponse);
RECORD(CorvaneServer::NymphEventGetRankRewardListResponse);
RECORD(CorvaneServer::NymphEventRankingResponse);
RECORD(CorvaneServer::NymphEventRankRewardResponse);
RECORD(CorvaneServer::NymphEventTopResponse);
RECORD(CorvaneServer::NymphEventUserRankResponse);
RECORD(CorvaneServer::NymphEventBattleMasterResponse);
RECORD(CorvaneServer::NymphEventBattleEventTargetResponse);
RECORD(CorvaneServer::NymphEventBattleResultResponse);
RECORD(CorvaneServer::RuneEventChapterResponse);
RECORD(CorvaneServer::RuneEventGenerateRuneConsumeItemRequest);
RECORD(CorvaneServer::RuneEventGenerateRuneRequest);
RECORD(CorvaneServer::RuneEventGenerateRuneResponse);
RECORD(CorvaneServer::RuneEventGetRuneGenerateInfoResponse);
RECORD(CorvaneServer::RuneEventItemConsumeAmountResponse);
RECORD(CorvaneServer::RuneEventItemInfoResponse);
RECORD(CorvaneServer::RuneEventRuneFragmentItemResponse);
RECORD(CorvaneServer::RuneEventTopResponse);
// The tower group mixes one request with the answers and their nested parts; the macro is the same
// for both directions.
RECORD(CorvaneServer::TowerCaptureInfoResponse);
RECORD(CorvaneServer::TowerChangeDifficultyKindRequest);
RECORD(CorvaneServer::TowerFirstClearCardResponse);
RECORD(CorvaneServer::TowerFirstRewardFloorResponse);
RECORD(CorvaneServer::TowerGetCaptureInfoResponse);
RECORD(CorvaneServer::TowerGetFirstRewardResponse);
RECORD(CorvaneServer::TowerStageResponse);
RECORD(CorvaneServer::TowerTopResponse);
