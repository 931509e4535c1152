#pragma once
#include "engine/fwd.h"
#include "game/framework/component/CorvaneBehaviour.h"

// Shows a burst where the player touches, and a trail behind a finger that drags.
class TapEffectManager : public CorvaneBehaviour {
public:
  void OnInitialization() override;
  void OnPause(bool isPaused) override;

private:
  void FollowTouch();
  void MoveToTouch(engine::Particles& effect) const;

  engine::Ref<engine::Camera> _camera;
  engine::Ref<engine::Particles> _tapEffect;
  engine::Ref<engine::Particles> _trailEffect;
  bool _isTrail = false;
  FIELDS_ON(CorvaneBehaviour, _camera, _tapEffect, _trailEffect)
};
