#pragma once
#include "game/framework/component/CorvaneBehaviour.h"

// A glow that comes and goes.
class SabbathWeeklyGlowImage : public CorvaneBehaviour {
public:
  const engine::Ref<engine::Image>& Image() const { return _alphaImage; }
  void SetGlow();

private:
  int _alphaFrame = 1;  // from clear to full
  engine::Ref<engine::Image> _alphaImage;
  bool _isRising = true;
  engine::SubscriptionSlot _glowing;

  FIELDS_ON(CorvaneBehaviour, _alphaFrame, _alphaImage)
};
