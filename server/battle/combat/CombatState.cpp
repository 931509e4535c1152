/*
 * Keeps one list of fighters, the allies in front and the current rivals behind them, and finds
 * units in it by id. Building the state from a plan already enters the first wave; each later
 * entry saves the ids of the fallen rivals before it replaces them. Totals and descriptions are
 * worked out from that list when asked for.
 */
#include "server/battle/combat/CombatState.h"

#include "server/battle/BattlePlan.h"
#include "server/core/Refusal.h"

namespace server {

CombatState::CombatState(const BattlePlan& plan, server::Dice dice) : Dice(dice) {
  for (const Combatant& ally : plan.Allies) Fighters.emplace_back(ally, static_cast<int>(Fighters.size()) + 1, true);
  EnterNextWave(plan);
}

void CombatState::EnterNextWave(const BattlePlan& plan) {
  // Must come before the resize, which destroys the rivals it reads. The result already holds the
  // ids of earlier waves, so assigning it loses none.
  RivalsOfPastWaves = FallenRivals();
  Fighters.resize(plan.Allies.size());
  for (Fighter& ally : Fighters) {
    ally.Gauge = 0;
    ally.Statuses.clear();
  }
  Wave++;
  TurnInWave = 0;
  int position = 0;
  // Waves count from 1, so wave 1 reads index 0; at throws when the plan has no further wave.
  for (const Combatant& rival : plan.Waves.at(Wave - 1)) Fighters.emplace_back(rival, RivalId(Wave, ++position), false);
}

Fighter& CombatState::Get(int id) {
  for (Fighter& fighter : Fighters) {
    if (fighter.Id == id) return fighter;
  }
  throw Refusal::Invalid("there is no unit " + std::to_string(id));
}

bool CombatState::SideStands(bool isAlly) const {
  for (const Fighter& fighter : Fighters) {
    if (fighter.IsAlly == isAlly && fighter.Stands()) return true;
  }
  return false;
}

std::vector<int> CombatState::FallenRivals() const {
  std::vector<int> ids = RivalsOfPastWaves;
  for (const Fighter& fighter : Fighters) {
    if (!fighter.IsAlly && !fighter.Stands()) ids.push_back(fighter.Id);
  }
  return ids;
}

int CombatState::TotalDamage() const {
  int total = 0;
  for (const Fighter& fighter : Fighters) total += fighter.IsAlly ? fighter.DamageDealt : 0;
  return total;
}

std::vector<Rec<BattleUnitResponse>> CombatState::DescribeUnits() const {
  std::vector<Rec<BattleUnitResponse>> units;
  units.reserve(Fighters.size());
  for (const Fighter& fighter : Fighters) units.push_back(fighter.Describe());
  return units;
}

}  // namespace server
