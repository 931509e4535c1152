#pragma once
#include "game/core/EasingUtility.h"
#include "game/framework/component/ComponentUiBase.h"
#include "game/widgets/fwd.h"

namespace Corvane::Framework {

// A bar that is as wide as its share of the total; a negative value counts as its amount. Setting TotalValue or
// NextValue moves the bar there.
class SimpleGauge : public ComponentUiBase {
public:
  engine::Rx<float> TotalValue;
  engine::Rx<float> CurrentValue;  // as shown now
  engine::Rx<float> NextValue;

  void Initialization() override;

  engine::Ref<engine::Image> Image() const;
  // -1…1; full without a total.
  float ChompScale(float newValue) const;
  // Jumps.
  virtual void SetNextValue(float newValue);
  // Jumps and stays: a running animation ends, without its callback.
  void StopAt(float newValue);
  // A newer change drops the callback.
  virtual void SetNextValueWithAnimaiton(float newValue, engine::Callback callBack = {});

private:
  void Draw(float value);

  float _gaugeTime = 1;  // seconds
  EasingUtility::EasingKind _gaugeEasingKind = EasingUtility::EasingKind::EaseOutQuad;
  engine::Ref<engine::Image> _image;
  engine::SubscriptionSlot _currentAnimation;
  FIELDS_ON(ComponentUiBase, TotalValue, CurrentValue, NextValue, _gaugeTime, _gaugeEasingKind, _image)
};

}  // namespace Corvane::Framework
