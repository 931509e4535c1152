#pragma once
#include "server/core/Hook.h"

namespace server {

// Nothing happens between actions. Before the rule of a player these run in this order, each once however many days
// have passed, and are undone with a refused action. A new world or player begins inside its day and week.
using OnWorldDay = Hook<struct WorldDayTag>;  // the call has no player: act through call.For(userId)
using OnWorldWeek = Hook<struct WorldWeekTag>;
using OnPlayerDay = Hook<struct PlayerDayTag>;
using OnPlayerWeek = Hook<struct PlayerWeekTag>;
// Then this, before every rule of a player: for what falls due by the minute. Keep it cheap.
using BeforeRule = Hook<struct BeforeRuleTag>;

// Runs what is due, for the world and, if the call has one, for its player. A world that is not there yet is made.
void TurnClock(Call& call);

}  // namespace server
