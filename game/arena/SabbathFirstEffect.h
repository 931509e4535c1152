#pragma once
#include "game/framework/component/CorvaneBehaviour.h"

// An effect that removes itself when its animation has played.
class SabbathFirstEffect : public CorvaneBehaviour {
public:
  void OnInitialization() override;

private:
  engine::Ref<engine::Animator> _animator;
  FIELDS_ON(CorvaneBehaviour, _animator)
};
