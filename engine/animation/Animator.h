#pragma once
#include <string>
#include <vector>

#include "engine/animation/ClipPlayer.h"

namespace engine {

// <Record id="States[]" Name="open" Clip="ui/open"/>
struct AnimatorState {
  std::string Name;
  Ref<engine::Clip> Clip;
  FIELDS(Name, Clip)
};

// <Record id="Triggers[]" Name="Play" State="open"/>
struct AnimatorTrigger {
  std::string Name;
  std::string State;
  FIELDS(Name, State)
};

// Shows one state of several on its object and all below; the first each time it becomes active. One without states is
// a target for timelines.
class Animator : public Component {
public:
  float Speed() const { return _speed; }
  void SetSpeed(float speed) { _speed = speed; }
  // Of the state's clip; above 1 once it has ended, and in the later turns of a loop.
  float NormalizedTime() const { return _time / StateLength(); }
  void SetNormalizedTime(float time) { _time = time * StateLength(); }
  // "" without states.
  std::string CurrentState() const { return _current < _states.size() ? _states[_current].Name : ""; }
  // 0 without a clip.
  float FirstClipLength() const;

  void AddState(std::string name, const Ref<Clip>& clip) { _states.push_back({std::move(name), clip}); }
  void AddTrigger(std::string name, std::string state) { _triggers.push_back({std::move(name), std::move(state)}); }

  // From its beginning; an unknown one does nothing.
  void PlayState(const std::string& name);
  // The first state from 0.
  void Restart() { Begin(0); }
  // Goes to the trigger's state in this frame's animation phase, whatever is played before that.
  void SetTrigger(const std::string& name) { _pulled.push_back(name); }
  // A timeline has posed the object in this frame; the own state moves on unseen.
  void LeaveToTimeline();

  void OnActivate() override;
  void OnDeactivate() override;
  FIELDS(AS(Speed, _speed), AS(States, _states), AS(Triggers, _triggers))

private:
  friend void StepAnimators();
  void Begin(size_t state);
  float StateLength() const;
  void Step(float seconds);

  float _speed = 1;
  std::vector<AnimatorState> _states;
  std::vector<AnimatorTrigger> _triggers;
  size_t _current = 0;
  float _time = 0;
  bool _isFresh = true;  // the state has not moved yet
  std::vector<std::string> _pulled;
  int64_t _leftIn = -1;  // the frame that a timeline has posed
  ClipPose _pose;
};

}  // namespace engine
