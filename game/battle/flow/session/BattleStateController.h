#pragma once
#include "game/battle/flow/session/BattleControllerBase.h"
#include "game/core/define/Battle.h"

// Owns the state machine of the battle, which starts with it.
class BattleStateController : public BattleControllerBase {
public:
  using StateName = Define::Battle::StateLink::BattleStateName;

  // The server chooses the allies' skills.
  engine::Rx<bool> AutoMode;
  // The camera drifts while a skill is chosen.
  bool SidereonMode = false;

  using BattleControllerBase::Close;
  void OnInitialization() override;
  void Close() override;
  // None of the states goes on, nor does another one begin.
  void Stop();

  const engine::Ref<engine::StateMachine>& StateMachine() const { return _stateMachine; }
  // The label of the state; "" before the first.
  std::string CurrentState() const;
  bool IsIn(StateName state) const;
  // A jump from wherever the battle stands. What the present state still waits for is dropped.
  void Go(StateName state);
  // The label of each state that has begun.
  engine::Stream<std::string> OnChangeStateAsObservable() const { return _stateChanged; }

  engine::Ref<engine::Parameters> StateParameter() const;
  bool InitializedBattle() const;
  void SetInitializedBattle(bool isInitialized);

private:
  engine::Ref<StateMachineSet> _stateMachineTemplate;
  engine::Ref<engine::StateMachine> _stateMachine;
  engine::Subject<std::string> _stateChanged;
  FIELDS_ON(BattleControllerBase, _stateMachineTemplate)
};
