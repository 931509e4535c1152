#pragma once
#include "engine/ui/Image.h"
#include "game/framework/transition/TransitionDissolveSetting.h"

// The cover grows in the order of a mask's levels, which can be turned round and has soft edges.
class TransitionDissolve : public engine::Image, public ITransition {
public:
  bool Initialized() const override { return _initialized; }
  void Initialization() override;
  void SetVisible(bool isVisible) override;
  void UpdateRange(float range) override;
  void Setup(const ITransitionSetting& setting) override;
  void SetColor(engine::Color color) override;
  std::vector<engine::Ref<ITransitionSetting>> SettingList() const override;

private:
  engine::Ref<engine::Material> _transitionMaterial;
  std::vector<engine::Ref<TransitionDissolveSetting>> _settings;
  float _freeRange = 0;
  bool _initialized = false;
  FIELDS_ON(engine::Image, _transitionMaterial, _settings)
};
