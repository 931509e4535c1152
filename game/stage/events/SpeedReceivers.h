#pragma once
#include "game/stage/events/StageEventParams.h"

// Receivers that let a stage move as fast as it is told.
namespace Corvane::BackgroundCore3d {

// Keeps "_GameTime", by which shaders sway, drift and ripple. One for a stage.
class ChangeBattleSpeedReceiver : public StageEventReceiver {
public:
  float GameTime() const { return _gameTime; }
  void OnCreate() override;
  void OnUpdate() override;

private:
  float _speed = 1;
  float _gameTime = 0;
  FIELDS_ON(StageEventReceiver)
};

class ChangeAnimatorSpeedReceiver : public StageEventReceiver {
public:
  void OnCreate() override;

private:
  void ChangeSpeed(float speed);

  std::vector<engine::Ref<engine::Animator>> _animators;
  std::vector<engine::Ref<engine::ClipPlayer>> _animations;
  FIELDS_ON(StageEventReceiver, _animators, _animations)
};

class ChangeParticleSpeedReceiver : public StageEventReceiver {
public:
  void OnCreate() override;

private:
  std::vector<engine::Ref<engine::Particles>> _particles;
  FIELDS_ON(StageEventReceiver, _particles)
};

}  // namespace Corvane::BackgroundCore3d
