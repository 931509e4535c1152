#include "engine/render/Particles.h"

#include "engine/app/Frame.h"
#include "engine/app/Time.h"
#include "engine/object/SceneObject.h"

namespace engine {

REGISTER(Particles);

namespace {

std::vector<Particles*> live;

}  // namespace

const detail::FrameStep Particles::stepping(detail::Moment::Animators, StepAll);

void Particles::OnActivate() {
  Renderer::OnActivate();
  live.push_back(this);
  if (_playOnStart) Start();
}

void Particles::OnDeactivate() {
  Renderer::OnDeactivate();
  std::erase(live, this);
  _state = State::Stopped;
}

template <class F>
void Particles::ForAll(bool children, F call) {
  if (!children) return call(*this);
  for (auto& particles : SceneObject()->GetBelow<Particles>()) call(*particles);
}

void Particles::Start() {
  if (_state == State::Playing) return;
  if (_state != State::Paused) {
    _age = 0;
    _stoppedAt.reset();
  }
  _state = State::Playing;
}

void Particles::Play(bool children) {
  ForAll(children, [](Particles& particles) { particles.Start(); });
}

void Particles::Stop(bool children, bool clear) {
  ForAll(children, [clear](Particles& particles) {
    if (particles._state == State::Stopped) return;
    if (!particles._stoppedAt) particles._stoppedAt = particles._age;
    if (clear) particles._state = State::Ending;
  });
}

void Particles::Simulate(float seconds, bool children, bool restart, bool) {
  ForAll(children, [=](Particles& particles) {
    if (restart) particles._age = 0;
    if (restart) particles._stoppedAt.reset();
    particles.Advance(seconds);
    particles._state = State::Paused;
  });
}

float Particles::Time() const { return std::min(_age, _duration); }

void Particles::Advance(float seconds) {
  _age += seconds * _simulationSpeed;
  if (_loop && !_stoppedAt && _duration > 0) _age = std::fmod(_age, _duration);
  float lastBirth = _stoppedAt ? std::min(*_stoppedAt, _duration) : _duration;
  bool isOver = (!_loop || _stoppedAt) && _age >= lastBirth + _lifetime;
  if (isOver) _state = State::Ending;
}

// Pools wait for the object to become inactive.
void Particles::StepAll() {
  for (Ref<Particles> particles : std::vector<Ref<Particles>>(live.begin(), live.end())) {
    if (!particles) continue;
    if (particles->_state == State::Playing) particles->Advance(engine::Time::Delta());
    if (particles->_state != State::Ending) continue;
    particles->_state = State::Stopped;
    if (particles->_stopAction == engine::StopAction::Deactivate) particles->SceneObject()->SetActive(false);
  }
}

}  // namespace engine
