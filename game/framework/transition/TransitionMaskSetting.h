/*
 * Holds the data of one mask transition: its name, colour, mask texture and direction.
 * TransitionMask::Setup copies them into its material.
 */
#pragma once
#include "game/framework/transition/ITransition.h"

class TransitionMaskSetting : public ITransitionSetting {
public:
  const std::string& Name() const override { return _transitionName; }
  // Fixed, as the class itself decides the kind.
  TransitionManager::TransitionKind Kind() const override { return TransitionManager::TransitionKind::Mask; }
  engine::Color Color() const override { return _fadeColor; }
  // Its dark parts are covered first.
  const engine::Ref<engine::Texture>& MaskTexture() const { return _maskTexture; }
  bool IsInvert() const { return _isInvert; }

private:
  std::string _transitionName;
  // Black unless the layout names another colour.
  engine::Color _fadeColor = engine::Color::Black();
  engine::Ref<engine::Texture> _maskTexture;
  bool _isInvert = false;
  FIELDS(_transitionName, _fadeColor, _maskTexture, _isInvert)
};
