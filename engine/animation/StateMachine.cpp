/*
 * Runs a graph of states that are child objects of the machine, in child order. Requests pass
 * through a queue, and each change ends the current state, begins the next and then announces its
 * name.
 */
#include "engine/animation/StateMachine.h"

namespace engine {

REGISTER(State);
REGISTER(StateMachine);
REGISTER(Parameters);

Ref<StateMachine> StateBehaviour::Machine() const {
  auto object = SceneObject();
  return object ? object->GetAbove<StateMachine>() : Ref<StateMachine>();
}

std::vector<State*> StateMachine::States() const {
  std::vector<State*> states;
  if (!SceneObject()) return states;
  for (engine::Transform* child : SceneObject()->TransformPointer()->Children()) {
    if (auto state = child->SceneObject()->Get<State>()) states.push_back(state.Get());
  }
  return states;
}

void StateMachine::OnStart() {
  if (_playOnStart && !_current) Play();
}

void StateMachine::Play() { Go(At(0)); }

State* StateMachine::At(int index) const {
  std::vector<State*> states = States();
  return index >= 0 && index < static_cast<int>(states.size()) ? states[index] : nullptr;
}

State* StateMachine::Find(std::string_view name) const {
  for (State* state : States()) {
    if (state->Name() == name) return state;
  }
  return nullptr;
}

void StateMachine::Go(State* state) {
  if (!state) return;
  _waiting.push_back(state);
  // A call from inside a hook only queues, and the outer loop takes it up. If a begin hook asks
  // for B and then C, B begins and ends before C begins.
  if (_isChanging) return;
  _isChanging = true;
  while (!_waiting.empty()) {
    Ref<State> next = _waiting.front();
    _waiting.pop_front();
    if (next) Change(*next);
  }
  _isChanging = false;
}

void StateMachine::Change(State& next) {
  auto call = [](const Ref<State>& state, auto hook) {
    if (!state) return;
    for (auto& behaviour : state->SceneObject()->GetBelow<StateBehaviour>(true)) {
      try {
        if (behaviour) hook(*behaviour);
      } catch (...) {
        detail::ReportException(behaviour.Get());
      }
    }
  };
  // Held as a reference because the end hooks may destroy the state; it is tested again before
  // each use.
  Ref<State> state = next;
  call(_current, [](StateBehaviour& behaviour) { behaviour.OnStateEnd(); });
  _current = state;
  call(state, [](StateBehaviour& behaviour) {
    // Marked before the call, so an awake hook that throws is not repeated; that first begin is
    // then skipped.
    if (!std::exchange(behaviour._isAwake, true)) behaviour.OnStateAwake();
    behaviour.OnStateBegin();
  });
  if (state) _changed.Next(state->Name());
}

}  // namespace engine
