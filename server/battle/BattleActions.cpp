/*
 * Connects the client's battle addresses to Battle, for quests and for the arena. Each handler
 * that acts on a battle builds a short-lived Battle over the stored record, calls one operation
 * and wraps its answer; nothing is kept here between calls. The address alone decides which of the
 * player's two battles is meant.
 */
#include "game/core/define/Api.h"
#include "game/net/records/Quests.h"
#include "server/battle/Battle.h"
#include "server/core/Action.h"
#include "server/core/Call.h"

namespace server {

namespace {

// The kind is a template argument, so that each instance has a plain handler's signature and can
// stand in the table.
template <BattleKind Kind>
BattleGetBattleDataResponse TellBattle(Call& call) {
  return Battle(call, Kind).Tell();
}

template <BattleKind Kind>
BattleExecuteSkillResponse ExecuteSkill(Call& call, const BattleExecuteSkillRequest& choice) {
  return Battle(call, Kind).Execute(choice);
}

template <BattleKind Kind>
BattleRetireResponse RetireFromBattle(Call& call) {
  return {Battle(call, Kind).Retire()};
}

QuestBattleGetConfirmRetryResponse TellRetryPrice(Call& call) {
  // The price is told only where Retry would pass the same check, and Retry spends the same
  // catalogue number.
  Battle(call, BattleKind::Quest).RequireRetry();
  return {call.Catalogue.Number("battle.retry_price")};
}

QuestBattleRetryResponse RetryQuest(Call& call) { return Battle(call, BattleKind::Quest).Retry(); }
BattleDrawResponse DrawArenaBattle(Call& call) { return {Battle(call, BattleKind::Sabbath).Draw()}; }

QuestSelectorGetNotFinishedResponse FindOpenQuest(Call& call) { return {HasOpenBattle(call, BattleKind::Quest)}; }
SabbathGetNotFinishedResponse FindOpenArenaBattle(Call& call) { return {HasOpenBattle(call, BattleKind::Sabbath)}; }

namespace QuestUri = Define::Battle::Const::Uri::QuestBattle;
namespace ArenaUri = Define::Battle::Const::Uri::SabbathBattle;

// Retry and its price exist for quests only, a draw for the arena only.
const ActionTable battleActions{
    {QuestUri::ApiGetBattleData, TellBattle<BattleKind::Quest>},
    {QuestUri::ApiExecuteSkill, ExecuteSkill<BattleKind::Quest>},
    {QuestUri::ApiGetConfirmRetry, TellRetryPrice},
    {QuestUri::ApiRetry, RetryQuest},
    {QuestUri::ApiRetire, RetireFromBattle<BattleKind::Quest>},
    {Define::Api::QuestSelectAction::GetNotFinished, FindOpenQuest},
    {ArenaUri::ApiGetBattleData, TellBattle<BattleKind::Sabbath>},
    {ArenaUri::ApiExecuteSkill, ExecuteSkill<BattleKind::Sabbath>},
    {ArenaUri::ApiRetire, RetireFromBattle<BattleKind::Sabbath>},
    {ArenaUri::ApiDraw, DrawArenaBattle},
    {Define::Api::SabbathAction::GetNotFinished, FindOpenArenaBattle},
};

}  // namespace

}  // namespace server
