#pragma once
#include "game/core/EasingUtility.h"
#include "game/framework/component/CorvaneBehaviour.h"
#include "game/widgets/fwd.h"

// A cover that fades away. It is switched off while nothing of it can be seen.
class FadeMask : public CorvaneBehaviour {
public:
  void Initialization() override;

  // Speaks once, at the end. Below 0 it takes the time of the layout. The curve runs for one second whatever the time:
  // a shorter fade ends with a jump, a longer one is clear before its end.
  engine::Stream<> StartMask(float time);
  FadeMask& SetMaskAlpha(float alpha);
  // Stops where it is; the stream of the start stays silent.
  void Skip();
  FadeMask& SetEasingKind(EasingUtility::EasingKind kind);

private:
  engine::Ref<engine::Image> _targetImage;
  float _maskTime = 1;  // seconds
  float _maskAlpha = 0.5f;
  EasingUtility::EasingKind _easingKind = EasingUtility::EasingKind::Linear;
  engine::SubscriptionSlot _disposable;
  engine::Rx<float> _alpha;
  FIELDS_ON(CorvaneBehaviour, _targetImage, _maskTime, _maskAlpha, _easingKind)
};
