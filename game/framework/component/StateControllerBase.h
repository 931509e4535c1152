#pragma once
#include "engine/animation/StateMachine.h"
#include "game/framework/component/ControllerBase.h"

// A controller beside the state machine that it runs, and the parameters of the graph.
class StateControllerBase : public ControllerBase {
public:
  engine::Ref<engine::StateMachine> StateMachine() const { return SceneObject()->Get<engine::StateMachine>(); }
  engine::Ref<engine::Parameters> StateParameter() const { return SceneObject()->Get<engine::Parameters>(); }
  FIELDS_ON(ControllerBase)
};
