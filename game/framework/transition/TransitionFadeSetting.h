/*
 * Describes a named fade: TransitionManager finds it by its name, chooses the effect by its kind
 * and takes its colour unless another was set.
 */
#pragma once
#include "game/framework/transition/ITransition.h"

class TransitionFadeSetting : public ITransitionSetting {
public:
  const std::string& Name() const override { return _transitionName; }
  TransitionManager::TransitionKind Kind() const override { return TransitionManager::TransitionKind::Fade; }
  engine::Color Color() const override { return _fadeColor; }

private:
  std::string _transitionName;
  engine::Color _fadeColor = engine::Color::Clear();
  FIELDS(_transitionName, _fadeColor)
};
