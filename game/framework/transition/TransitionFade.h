/*
 * Covers the screen with an image whose alpha is the coverage. Setup and SetColor choose the
 * colour, while UpdateRange alone moves the cover during a transition.
 */
#pragma once
#include "engine/ui/Image.h"
#include "game/framework/transition/TransitionFadeSetting.h"

// The cover fades in.
class TransitionFade : public engine::Image, public ITransition {
public:
  bool Initialized() const override { return _initialized; }
  void Initialization() override { _initialized = true; }
  void SetVisible(bool isVisible) override;
  // The range is used as it is: 0.4 gives an alpha of 0.4.
  void UpdateRange(float range) override { SetAlpha(range); }
  void Setup(const ITransitionSetting& setting) override;
  void SetColor(engine::Color color) override;
  std::vector<engine::Ref<ITransitionSetting>> SettingList() const override;

private:
  std::vector<engine::Ref<TransitionFadeSetting>> _settings;
  bool _initialized = false;
  FIELDS_ON(engine::Image, _settings)
};
