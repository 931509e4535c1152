/*
 * Declares the image that covers the screen by a mask. The manager's range goes into an observable
 * value, and the subscriber made by Initialization passes it on to the shader.
 */
#pragma once
#include "engine/ui/Image.h"
#include "game/framework/transition/TransitionMaskSetting.h"

// The cover grows in the order of a mask's levels.
class TransitionMask : public engine::Image, public ITransition {
public:
  bool Initialized() const override { return _initialized; }
  void Initialization() override;
  void SetVisible(bool isVisible) override;
  void UpdateRange(float range) override { _cutoutRange.Set(range); }
  void Setup(const ITransitionSetting& setting) override;
  void SetColor(engine::Color color) override;
  std::vector<engine::Ref<ITransitionSetting>> SettingList() const override;

private:
  // The template only; Initialization gives the image a copy of it.
  engine::Ref<engine::Material> _transitionMaterial;
  std::vector<engine::Ref<TransitionMaskSetting>> _settings;
  engine::Rx<float> _cutoutRange;
  // Repeats what the shader was told, since the range has to be turned round on this side.
  bool _isInvert = false;
  bool _initialized = false;
  FIELDS_ON(engine::Image, _transitionMaterial, _settings)
};
