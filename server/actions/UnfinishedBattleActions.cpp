#include "game/core/define/Api.h"
#include "game/net/records/Arena.h"
#include "game/net/records/Quests.h"
#include "server/Call.h"

namespace server {

namespace {

// Until battles can be fought here, an unfinished one is a scenario of the control route.
QuestSelectorGetNotFinishedResponse FindQuest(Call& call) { return {.Exists = call.Scenario.HasUnfinishedQuest}; }
SabbathGetNotFinishedResponse FindSabbath(Call& call) { return {.Exists = call.Scenario.HasUnfinishedSabbath}; }
void RetireFromQuest(Call& call) { call.Scenario.HasUnfinishedQuest = false; }
void RetireFromSabbath(Call& call) { call.Scenario.HasUnfinishedSabbath = false; }

const ActionTable unfinishedBattleActions{
    {Define::Api::QuestSelectAction::GetNotFinished, FindQuest},
    {Define::Api::SabbathAction::GetNotFinished, FindSabbath},
    {Define::Battle::Const::Uri::QuestBattle::ApiRetire, RetireFromQuest},
    {Define::Battle::Const::Uri::SabbathBattle::ApiRetire, RetireFromSabbath},
};

}  // namespace

}  // namespace server
