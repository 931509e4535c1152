#pragma once
#include "game/framework/component/CorvaneBehaviour.h"

// Shakes its object around the middle of its parent.
class SabbathWeeklyScreenShake : public CorvaneBehaviour {
public:
  void OnShake();
  void OffShake();

private:
  engine::SubscriptionSlot _shaking;

  FIELDS_ON(CorvaneBehaviour)
};
