/*
 * Plays the clip of one state at a time on an object by moving a ClipPose once a frame. Pulled
 * triggers wait as names until Step, which first switches to their state and then moves the time
 * on. That time is not wrapped here: it grows past the clip's length, and ClipPose finds the place
 * in the clip.
 */
#include "engine/animation/Animator.h"

#include "engine/animation/LiveList.h"
#include "engine/app/Frame.h"

namespace engine {

REGISTER(Animator);

namespace {

detail::LiveList<Animator> live;

}  // namespace

float Animator::FirstClipLength() const {
  for (auto& state : _states) {
    if (state.Clip) return state.Clip->Length();
  }
  return 0;
}

// Who waits for the end of a state without a clip gets past it too.
float Animator::StateLength() const {
  const Clip* clip = _current < _states.size() ? _states[_current].Clip.Get() : nullptr;
  return clip && clip->Length() > 0 ? clip->Length() : 1;
}

void Animator::Begin(size_t state) {
  _current = state;
  _time = 0;
  _isFresh = true;
}

void Animator::PlayState(const std::string& name) {
  for (size_t i = 0; i < _states.size(); i++) {
    if (_states[i].Name == name) return Begin(i);
  }
}

void Animator::LeaveToTimeline() { _leftIn = Time::FrameCount(); }

void Animator::Step(float seconds) {
  // Each trigger begins its state in turn, so of several the last that names a known state wins.
  for (auto& name : std::exchange(_pulled, {})) {
    for (auto& trigger : _triggers) {
      if (trigger.Name == name) PlayState(trigger.State);
    }
  }
  float from = _time;
  _time += seconds * _speed;
  bool wasFresh = std::exchange(_isFresh, false);
  Ref<Clip> clip = _current < _states.size() ? _states[_current].Clip : Ref<Clip>();
  // The time has moved on either way, so after a timeline the clip does not resume where it was
  // left.
  if (clip && _leftIn != Time::FrameCount()) _pose.Move(*SceneObject(), clip, from, _time, wasFresh);
}

void Animator::OnActivate() {
  live.Add(*this);
  _pulled.clear();
  Restart();
}

void Animator::OnDeactivate() { live.Remove(*this); }

void StepAnimators() {
  live.ForEach([](Animator& animator) { animator.Step(Time::Delta()); });
}

namespace {
const detail::FrameStep animatorStep(detail::Moment::Animators, StepAnimators);
}  // namespace

}  // namespace engine
