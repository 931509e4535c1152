#pragma once
#include "engine/stream/Routine.h"
#include "game/framework/component/CorvaneBehaviour.h"

// Lights the whole screen once, and goes.
class SabbathWeeklyEffectFlash : public CorvaneBehaviour {
public:
  void OnInitialization() override { engine::Start(*this, SetFlash()); }

private:
  engine::Routine SetFlash();

  engine::Ref<engine::Image> _image;
  engine::Color _flashColor;
  int _flashFadeInFrame = 1, _flashFadeOutFrame = 1;
  int _flashFadeDelayFrame = 1;  // from its beginning until it fades

  FIELDS_ON(CorvaneBehaviour, _image, _flashColor, _flashFadeInFrame, _flashFadeOutFrame, _flashFadeDelayFrame)
};
