#pragma once
#include <vector>

#include "server/battle/BattleRules.h"
#include "server/battle/combat/CombatState.h"
#include "server/core/tables/Skill.h"

namespace server {

struct Command;

using TurnLogs = std::vector<Rec<BattleTurnLogResponse>>;

// The order of waves and turns, and their log in the shapes of ../README.md.
class Combat {
public:
  Combat(const Catalogue& catalogue, const BattlePlan& plan, CombatState& state)
      : _catalogue(catalogue), _plan(plan), _state(state) {}

  // Each of these plays on to the next choice or to the end.
  TurnLogs Begin();
  // Without a skill the server chooses. Changes nothing when it refuses.
  TurnLogs Choose(const BattleExecuteSkillRequest& choice);
  TurnLogs Run();

  // After a loss, before Run: all stand again as at the start, with a new limit of turns.
  void RestoreAllies();

  // Where the battle stands, for who resumes it.
  Rec<BattleTurnLogResponse> Picture() const;
  bool CanRequestDraw() const;
  BattleOutcome Outcome(BattleEnd ifUndecided) const;

private:
  using StepKind = Define::Battle::TurnStepKind;
  struct Turn {
    std::vector<Rec<BattleTurnStepLogResponse>> Steps;
    bool IsSkipped = false;

    // An absent log is left out.
    void Add(StepKind kind, Rec<BattleSkillLogResponse> log);
  };
  struct NextTurn {
    int ActorId = 0, Ticks = 0;
  };

  bool Decide();
  void PlayHead();
  bool PlayTurn();
  NextTurn Foresee() const;
  void FillGauges();
  const StatusRow* RollHindrance(const Fighter& actor);
  void PlayCommand(const Command& command, Turn& turn);
  Rec<BattleSkillLogResponse> Counter(Fighter& struck, Fighter& attacker);
  Rec<BattleSkillLogResponse> GetUp(Fighter& fallen);
  Rec<BattleSkillLogResponse> FirePassive(Fighter& owner, SkillTrigger trigger, Fighter* target = nullptr);
  void EndTurn(Turn turn);
  int TurnsLeft() const;
  Rec<BattleTurnLogResponse> Describe(Turn turn) const;

  const Catalogue& _catalogue;
  const BattlePlan& _plan;
  CombatState& _state;
  TurnLogs _log;
};

}  // namespace server
