#pragma once
#include "game/core/EasingUtility.h"
#include "game/framework/component/ComponentUiBase.h"
#include "game/widgets/fwd.h"

namespace Corvane::Framework {

// A number beside it that pulses in another colour when it goes up or down.
class ScalableText : public ComponentUiBase {
public:
  void Initialization() override;

  void PlayCountUpAnimation();
  void PlayCountDownAnimation();
  void PlayTextScaleAnimation(bool isCountUp);

private:
  float _scaleTime = 0.8f;  // seconds
  float _scale = 0.15f;     // how far it grows and shrinks
  engine::Color _defaultColor;
  engine::Color _increaseColor{0.1882353f, 0.58431375f, 0.8627451f};
  engine::Color _decreaseColor{0.83137256f, 0.08235294f, 0.35686275f};
  EasingUtility::EasingKind _scaleEasingKind = EasingUtility::EasingKind::EaseOutCubic;
  engine::Ref<engine::TextGraphic> _text;
  engine::SubscriptionSlot _animationDisposable;
  FIELDS_ON(ComponentUiBase, _scaleTime, _scale, _increaseColor, _decreaseColor, _scaleEasingKind)
};

}  // namespace Corvane::Framework
