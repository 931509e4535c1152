/*
 * Gives each record declared with EXTERN_RECORD in Battle.h its RECORD counterpart, in one source
 * file. The other record headers come in as well because Battle.h knows types such as
 * SabbathBattleMasterResponse, TeamRaidBattleResultResponse and CommonItemResponse just through
 * fwd.h, which is enough to name them inside a Rec.
 */
#include "game/net/records/Battle.h"

#include "game/net/records/Arena.h"
#include "game/net/records/Common.h"
#include "game/net/records/Events.h"
#include "game/net/records/Quests.h"
#include "game/net/records/TeamRaid.h"

// Same order as the EXTERN_RECORD list in Battle.h; a record added there needs its line here too.
RECORD(CorvaneServer::BattleGetBattleDataResponse);
RECORD(CorvaneServer::BattleExecuteSkillRequest);
RECORD(CorvaneServer::BattleExecuteSkillResponse);
RECORD(CorvaneServer::BattleDrawResponse);
RECORD(CorvaneServer::BattleRetireResponse);
RECORD(CorvaneServer::QuestBattleGetConfirmRetryResponse);
RECORD(CorvaneServer::QuestBattleRetryResponse);
RECORD(CorvaneServer::BattleStageMasterResponse);
RECORD(CorvaneServer::QuestBattleStageMasterResponse);
RECORD(CorvaneServer::BattleWaveMasterResponse);
RECORD(CorvaneServer::BattleSkillMasterResponse);
RECORD(CorvaneServer::BattleUnitMasterResponse);
RECORD(CorvaneServer::BattleUnitSkillResponse);
RECORD(CorvaneServer::BattleUnitResponse);
RECORD(CorvaneServer::BattleStatusEffectResponse);
RECORD(CorvaneServer::BattleUnitSkillStateResponse);
RECORD(CorvaneServer::BattleTurnLogResponse);
RECORD(CorvaneServer::BattleTurnStepLogResponse);
RECORD(CorvaneServer::BattleSkillLogResponse);
RECORD(CorvaneServer::BattleEffectLogGroupResponse);
RECORD(CorvaneServer::BattleEffectLogResponse);
RECORD(CorvaneServer::BattleEffectLogTextResponse);
RECORD(CorvaneServer::BattleResultResponse);
RECORD(CorvaneServer::BattleUserLvUpResponse);
RECORD(CorvaneServer::BattleKizunaLvUpResponse);
RECORD(CorvaneServer::QuestBattleResultResponse);
