#pragma once
#include "game/framework/component/CorvaneBehaviour.h"

// Lets a camera glow as long as the quality setting allows it.
class CameraGlowSwitcher : public CorvaneBehaviour {
public:
  void OnInitialization() override;

private:
  engine::Ref<engine::Glow> _glow;
  FIELDS_ON(CorvaneBehaviour, _glow)
};
