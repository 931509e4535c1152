/*
 * Tells whether a quest or an arena battle was left unfinished and lets the player retire from it.
 * Each kind is one flag in the world's scenario: situations set or clear it, the queries read it
 * and retiring clears it.
 */
#include "game/core/StandIn.h"
#include "game/core/define/Api.h"
#include "game/net/records/Arena.h"
#include "game/net/records/Quests.h"
#include "server/core/Action.h"
#include "server/core/Call.h"
#include "server/core/Situation.h"
#include "server/core/World.h"

namespace server {

namespace {

// Until battles can be fought here, an unfinished one is a scenario of the control route.
QuestSelectorGetNotFinishedResponse FindQuest(Call& call) { return {.Exists = call.World.Scenario.HasUnfinishedQuest}; }
SabbathGetNotFinishedResponse FindSabbath(Call& call) { return {.Exists = call.World.Scenario.HasUnfinishedSabbath}; }
// The flag belongs to the world and not to a player, so retiring clears it for everyone in that
// world.
void RetireFromQuest(Call& call) { call.World.Scenario.HasUnfinishedQuest = false; }
void RetireFromSabbath(Call& call) { call.World.Scenario.HasUnfinishedSabbath = false; }

// Takes the flag by reference, so that the quest and the arena situation can share it.
void LeaveUnfinished(bool& battle) {
  StandIn("a real battle that is left unfinished");
  battle = true;
}

// A newcomer has neither, even if an earlier situation in the same world had set a flag.
const SituationShare noBattleShare({.Of = "newcomer", .Build = [](Call& call) {
                                      RetireFromQuest(call);
                                      RetireFromSabbath(call);
                                    }});
const SituationShare midQuestShare({.Of = "mid_quest", .Build = [](Call& call) {
                                      LeaveUnfinished(call.World.Scenario.HasUnfinishedQuest);
                                    }});
const SituationShare midArenaShare({.Of = "mid_arena", .Build = [](Call& call) {
                                      LeaveUnfinished(call.World.Scenario.HasUnfinishedSabbath);
                                    }});

const ActionTable unfinishedBattleActions{
    {Define::Api::QuestSelectAction::GetNotFinished, FindQuest},
    {Define::Api::SabbathAction::GetNotFinished, FindSabbath},
    {Define::Battle::Const::Uri::QuestBattle::ApiRetire, RetireFromQuest},
    {Define::Battle::Const::Uri::SabbathBattle::ApiRetire, RetireFromSabbath},
};

}  // namespace

}  // namespace server
