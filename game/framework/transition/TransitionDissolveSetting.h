#pragma once
#include "game/framework/transition/ITransition.h"

class TransitionDissolveSetting : public ITransitionSetting {
public:
  const std::string& Name() const override { return _transitionName; }
  TransitionManager::TransitionKind Kind() const override { return TransitionManager::TransitionKind::Dissolve; }
  engine::Color Color() const override { return _fadeColor; }
  // Its dark parts are covered first.
  const engine::Ref<engine::Texture>& MaskTexture() const { return _maskTexture; }
  bool IsHFlip() const { return _isHFlip; }
  bool IsVFlip() const { return _isVFlip; }
  // How soft the edge is, as a share of the mask's levels.
  float CutoffRange() const { return _cutoffRange; }
  // A hard edge.
  bool IsCutoff() const { return _isCutoff; }
  bool IsAlphaBlend() const { return _isAlphaBlend; }
  // The coverage at which the last of the screen is free already.
  float FreeRange() const { return _freeRange; }

private:
  std::string _transitionName;
  engine::Color _fadeColor = engine::Color::Black();
  engine::Ref<engine::Texture> _maskTexture;
  bool _isHFlip = false;
  bool _isVFlip = false;
  float _cutoffRange = 0;
  bool _isCutoff = false;
  bool _isAlphaBlend = false;
  float _freeRange = 0;
  FIELDS(_transitionName, _fadeColor, _maskTexture, _isHFlip, _isVFlip, _cutoffRange, _isCutoff, _isAlphaBlend,
         _freeRange)
};
