#pragma once
#include "game/battle/flow/data/BattleStatus.h"
#include "game/battle/flow/states/BattleStateBase.h"
#include "game/core/define/Timeline.h"

struct SkillDirectionMaster;

// A state that plays one step of the current turn. It only hands effect logs to the HUD: HP changes when their numbers
// pop up, and the puppets react to that.
class BattleStateTurnBehaviourBase : public BattleStateBase {
public:
  using TurnStepKind = Define::Battle::TurnStepKind;

  TurnStepKind StepKind = TurnStepKind::TurnBegin1;

  void OnStateBegin() override;

protected:
  // What is read from the log as the state begins.
  BattlePawn CurrentPawn;
  BattleRecords::StepLog TurnStepLog;

  // From the start of the log again when none is queued.
  void TakeNextTurn();

  void ExecuteEffectLogs(TurnStepKind stepKind, const BattlePawn& triggerPawn, bool isCounter);
  void ExecuteEffectLogs(const BattleRecords::EffectLogs& effectLogs);
  // On its HUD and its puppet.
  void ShowStatusEffects(const BattleRecords::Unit& unit);
  // The same, with HP and gauge.
  void ShowUnit(const BattleRecords::Unit& unit);
  void UpdateRecastTurn(const BattleRecords::Unit& unit);
  // Seals and frees the skills of all allies; only at the beginning of a turn.
  void ReactionStatusEffects(TurnStepKind stepKind);
  // Absent when the skill is played without a timeline.
  engine::Rec<SkillDirectionMaster> DirectionOf(const BattleRecords::SkillLog& skillLog) const;
  // Runs the action at each such event of the skill's timeline, for as long as the subscription lasts.
  engine::Subscription OnTimelineEvent(Define::Timeline::EventState event, engine::Action action);
  // For the blow that fells a boss.
  void PlaySlowMotion(float seconds, bool isGameSpeed);

  // Until nobody is in the middle of a fall.
  engine::Routine WaitForBreakProcess();
  // Until the numbers of the acting unit, or of all, have been played; a frame at least.
  engine::Routine WaitForHudProcess();
  engine::Routine WaitForAllHudProcess();

  FIELDS_ON(BattleStateBase, StepKind)
};
