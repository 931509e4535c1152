#pragma once
#include <vector>

#include "server/battle/combat/Fighter.h"
#include "server/core/Dice.h"

namespace server {

struct BattlePlan;

// All that changes in a battle. With its plan and a choice it decides what comes next.
struct CombatState {
  CombatState() = default;
  // The first wave, before its head.
  CombatState(const BattlePlan& plan, server::Dice dice);

  server::Dice Dice;
  BattleStateKind Standing = BattleStateKind::InBattle;
  std::vector<Fighter> Fighters;  // the allies, then the rivals of this wave
  std::vector<int> RivalsOfPastWaves;
  int Wave = 0;
  int TurnInWave = 0, Turns = 0;  // the running one included
  int AllyTurns = 0;              // that are over, since the last retry
  int ActorId = 0;                // of the running turn, or else of the last
  int ActorGauge = 0;             // as that turn began

  // Allies keep their HP and recasts. All references to fighters end.
  void EnterNextWave(const BattlePlan& plan);

  // Refuses an unknown id.
  Fighter& Get(int id);
  Fighter& Actor() { return Get(ActorId); }
  bool SideStands(bool isAlly) const;
  std::vector<int> FallenRivals() const;
  int TotalDamage() const;
  std::vector<Rec<BattleUnitResponse>> DescribeUnits() const;
  FIELDS(Dice, Standing, Fighters, RivalsOfPastWaves, Wave, TurnInWave, Turns, AllyTurns, ActorId, ActorGauge)
};

}  // namespace server
