#pragma once
#include "game/framework/component/FadePanelBase.h"

namespace Corvane::Framework {

// A panel that grows and fades in.
class ScalingFadePanelBase : public FadePanelBase {
public:
  ScalingFadePanelBase() : FadePanelBase(0.5f) {}

  void Initialization() override;
  // These two end with the animation.
  virtual engine::Routine PlaySequence();
  engine::Routine FirstAnimation();
  // Closes the panel at its end.
  engine::Routine FinishAnimation();

private:
  void Scale(float from, float to, float fromAlpha, float toAlpha, engine::Action end);

  float _defaultScale = 0.5f;  // before it comes in
  FIELDS_ON(FadePanelBase, _defaultScale)
};

}  // namespace Corvane::Framework
