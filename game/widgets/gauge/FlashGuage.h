#pragma once
#include "game/widgets/gauge/SimpleGauge.h"

namespace Corvane::Framework {

// A gauge whose colour tells the sign of its value. While it is full it flashes.
class FlashGuage : public SimpleGauge {
public:
  engine::Rx<bool> IsFlash;

  void Initialization() override;

private:
  void SetColor(float value);
  void ColorGradation();
  void Flash();

  engine::Color _defaultColor;
  engine::Color _positiveColor{0.1882353f, 0.58431375f, 0.8627451f};
  engine::Color _negativeColor{0.83137256f, 0.08235294f, 0.35686275f};
  float _flashTime = 2.2f;  // seconds
  EasingUtility::EasingKind _flashEasingKind = EasingUtility::EasingKind::EaseOutCirc;
  engine::Ref<engine::Image> _gaugeImage;
  engine::Color _currentColor;  // that of the sign
  engine::SubscriptionSlot _gaugeDisposable;
  FIELDS_ON(SimpleGauge, _defaultColor, _positiveColor, _negativeColor, _flashTime, _flashEasingKind)
};

}  // namespace Corvane::Framework
