#pragma once
#include "engine/stream/Routine.h"
#include "game/framework/component/CorvaneBehaviour.h"

// Dims what lies behind the reward, and takes its touches.
class SabbathWeeklyFade : public CorvaneBehaviour {
public:
  void OnFade(float alpha, int frames);
  // As fast as it came; then it goes.
  void OffFade();

private:
  engine::Routine FadeOut();

  engine::Ref<engine::Image> _fadeImage;
  int _fadeFrame = 0;
  engine::Run _fadeIn;

  FIELDS_ON(CorvaneBehaviour, _fadeImage)
};
