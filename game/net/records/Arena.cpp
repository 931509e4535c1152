/*
 * Holds the RECORD line for each of the records that Arena.h announces with EXTERN_RECORD. The
 * further includes bring the cards, items, decks and profiles that those records use in their
 * fields, since Arena.h itself gets by with the declarations of fwd.h.
 */
#include "game/net/records/Arena.h"

#include "game/net/records/Cards.h"
#include "game/net/records/Common.h"
#include "game/net/records/Decks.h"
#include "game/net/records/Profiles.h"

// The lines follow the order of the structs and of the announcements in Arena.h, which makes a
// missing one easy to spot. A record that is announced there needs exactly one line here.
RECORD(CorvaneServer::SabbathBattleInitializeRequest);
RECORD(CorvaneServer::SabbathBattleMasterResponse);
RECORD(CorvaneServer::SabbathBattleResultResponse);
RECORD(CorvaneServer::SabbathBattleUserResultResponse);
RECORD(CorvaneServer::SabbathConsumeMoukoResponse);
RECORD(CorvaneServer::SabbathDefenseDeckResponse);
RECORD(CorvaneServer::SabbathDefenseUnitResponse);
RECORD(CorvaneServer::SabbathGetDemoBattleDataResponse);
RECORD(CorvaneServer::SabbathGetNotFinishedResponse);
RECORD(CorvaneServer::SabbathGetOpponentListResponse);
RECORD(CorvaneServer::SabbathGetRankRewardListResponse);
RECORD(CorvaneServer::SabbathGetSabbathHistoryResponse);
RECORD(CorvaneServer::SabbathGetSabbathRankingListResponse);
RECORD(CorvaneServer::SabbathGetUpdateOpponentListInfoResponse);
RECORD(CorvaneServer::SabbathInitializeSabbathRequest);
RECORD(CorvaneServer::SabbathPastRecordResponse);
RECORD(CorvaneServer::SabbathRankingResponse);
RECORD(CorvaneServer::SabbathRankResponse);
RECORD(CorvaneServer::SabbathRankRewardResponse);
RECORD(CorvaneServer::SabbathRecordResponse);
RECORD(CorvaneServer::SabbathShopInfoResponse);
RECORD(CorvaneServer::SabbathTopResponse);
RECORD(CorvaneServer::SabbathUpdateKindResponse);
RECORD(CorvaneServer::SabbathUpdateOpponentListRequest);
RECORD(CorvaneServer::SabbathUserResponse);
RECORD(CorvaneServer::SabbathVictoryRewardResponse);
RECORD(CorvaneServer::SabbathWeeklyRewardResponse);
RECORD(CorvaneServer::SabbathWinCountBonusParameterResponse);
