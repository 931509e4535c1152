/*
 * Applies a stage's speed in three places that hear the same ChangeSpeedParam: a shader clock,
 * animation playback and particle simulation. The clock only stores the speed and advances in
 * OnUpdate, while the other two pass it on at once to components collected in OnCreate. Components
 * added below them later are therefore not reached.
 */
#include "game/stage/events/SpeedReceivers.h"

#include "engine/animation/Animator.h"
#include "engine/app/Time.h"
#include "engine/render/Particles.h"

namespace Corvane::BackgroundCore3d {

REGISTER(ChangeBattleSpeedReceiver);
REGISTER(ChangeAnimatorSpeedReceiver);
REGISTER(ChangeParticleSpeedReceiver);

void ChangeBattleSpeedReceiver::OnCreate() {
  BindReceive<ChangeSpeedParam>([this](ChangeSpeedParam& param) { _speed = param.Speed; });
}

void ChangeBattleSpeedReceiver::OnUpdate() {
  constexpr float period = 1000;  // seconds; beyond it a float grows too coarse for smooth motion
  static const engine::Property gameTime = "_GameTime";
  // fmod carries the overshoot on instead of restarting at 0: 999.5 plus 1 becomes 0.5. A new
  // speed changes the pace from here on without a jump in the clock.
  _gameTime = std::fmod(_gameTime + engine::Time::Delta() * _speed, period);
  engine::SetGlobalFloat(gameTime, _gameTime);
}

void ChangeAnimatorSpeedReceiver::OnCreate() {
  // An entry in either list stops the search, so a set given in the fields stays as it is.
  if (_animators.empty() && _animations.empty()) {
    FillFromBelow(_animators);
    FillFromBelow(_animations);
  }
  BindReceive<ChangeSpeedParam>([this](ChangeSpeedParam& param) { ChangeSpeed(param.Speed); });
}

void ChangeAnimatorSpeedReceiver::ChangeSpeed(float speed) {
  for (const auto& animator : _animators) {
    if (animator) animator->SetSpeed(speed);
  }
  for (const auto& player : _animations) {
    if (!player) continue;
    for (const std::string& tag : player->Tags()) player->State(tag)->SetSpeed(speed);
  }
}

void ChangeParticleSpeedReceiver::OnCreate() {
  FillFromBelow(_particles);
  BindReceive<ChangeSpeedParam>([this](ChangeSpeedParam& param) {
    for (const auto& particles : _particles) {
      if (particles) particles->SetSimulationSpeed(param.Speed);
    }
  });
}

}  // namespace Corvane::BackgroundCore3d
