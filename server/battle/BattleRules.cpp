/*
 * Keeps the settlement rules of features in a registry by name and opens, retires or simulates
 * battles for them. Rules enter the registry from their constructor, which stores their address,
 * so they have to outlive each lookup. Opening retires the battle of that kind first, while
 * PlayOut works on local state alone and stores nothing.
 */
#include "server/battle/BattleRules.h"

#include <algorithm>
#include <map>

#include "server/battle/Battle.h"
#include "server/core/Call.h"

namespace server {

namespace {

constexpr int LongestPlayOut = 200;  // turns of the allies

// A static inside a function is built on first use, so rules constructed during static
// initialisation find the map ready whatever the order of the source files.
std::map<std::string, const BattleRules*>& KnownBattleRules() {
  static std::map<std::string, const BattleRules*> rules;
  return rules;
}

}  // namespace

BattleRules::BattleRules(std::string name, SettleFunction settle, KnowsFunction knows) : Settle(settle), Knows(knows) {
  if (!KnownBattleRules().emplace(name, this).second) throw std::logic_error("two battle rules " + name);
}

const BattleRules& BattleRules::Named(const std::string& name) {
  auto found = KnownBattleRules().find(name);
  if (found == KnownBattleRules().end()) throw std::logic_error("there are no battle rules " + name);
  return *found->second;
}

void OpenBattle(Call& call, BattlePlan plan) {
  RetireOpenBattle(call, plan.Kind);
  Battle::Open(call, std::move(plan));
}

bool HasOpenBattle(Call& call, BattleKind kind) { return Battle::IsOpen(call, kind); }

void RetireOpenBattle(Call& call, BattleKind kind) {
  if (HasOpenBattle(call, kind)) Battle(call, kind).Retire();
}

BattleOutcome PlayOut(const Catalogue& catalogue, const BattlePlan& plan, Dice dice) {
  CombatState state(plan, dice);
  Combat combat(catalogue, plan, state);
  combat.Begin();
  while (state.Standing == BattleStateKind::InBattle && state.AllyTurns < LongestPlayOut) combat.Choose({});
  return combat.Outcome(BattleEnd::Drawn);
}

// A target counts once however often its id is listed: 40 points with two such rivals fallen still
// add 40.
int EventPointsOf(const BattlePlan& plan, const std::vector<int>& fallenRivals) {
  int points = 0;
  for (auto& target : plan.Nymph->EventTargetList) {
    if (std::ranges::count(fallenRivals, target->UnitId) > 0) points += target->DropEventPoint;
  }
  return points;
}

}  // namespace server
