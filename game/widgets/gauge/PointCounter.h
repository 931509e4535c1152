#pragma once
#include "game/core/EasingUtility.h"
#include "game/framework/component/CorvaneBehaviour.h"
#include "game/widgets/fwd.h"

// A number that counts from one value to another. However it ends, it then shows the target.
class PointCounter : public CorvaneBehaviour {
public:
  engine::Rx<int> CountingValue;  // as shown

  void Initialization() override;

  const engine::Ref<engine::TextGraphic>& Text() const { return _targetText; }
  // Below 0 it takes the time of the layout.
  void StartCount(int startValue, int targetValue, float time);
  void Skip() { _disposable.Clear(); }
  void SetFormattedValue(int value);

private:
  engine::Ref<engine::TextGraphic> _targetText;
  std::string _formatString;  // "{0}pt"; "" = the number alone
  float _countupTime = 3;     // seconds
  EasingUtility::EasingKind _easingKind = EasingUtility::EasingKind::Linear;
  engine::SubscriptionSlot _disposable;
  FIELDS_ON(CorvaneBehaviour, _targetText, _formatString, _countupTime, _easingKind)
};
