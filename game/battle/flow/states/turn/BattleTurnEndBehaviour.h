#pragma once
#include "game/battle/flow/states/BattleStateTurnBehaviourBase.h"

// Brings all units to their state after the turn, and decides where the battle goes.
class BattleTurnEndBehaviour : public BattleStateTurnBehaviourBase {
public:
  engine::Link WaveEndStateLink;
  engine::Link DefeatedStateLink;

  void OnStateBegin() override;

private:
  engine::Routine Execute() override;
  void UpdateRaidCounters();
  engine::Routine ExecuteBattleState();
  engine::Routine WaitForDeadMotion(Define::Battle::PlayerKind side);

  FIELDS_ON(BattleStateTurnBehaviourBase, WaveEndStateLink, DefeatedStateLink)
};
