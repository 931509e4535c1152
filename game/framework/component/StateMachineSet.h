#pragma once
#include "engine/animation/StateMachine.h"
#include "game/framework/component/ControllerBase.h"

// Beside a state machine: gives its states the controller that runs the flow.
class StateMachineSet : public CorvaneBehaviour {
public:
  engine::Ref<engine::StateMachine> StateMachine() const { return SceneObject()->Get<engine::StateMachine>(); }
  const engine::Ref<ControllerBase>& StateController() const { return _stateController; }
  void SetStateController(const engine::Ref<ControllerBase>& stateController) { _stateController = stateController; }

private:
  engine::Ref<ControllerBase> _stateController;
  FIELDS_ON(CorvaneBehaviour, _stateController)
};
