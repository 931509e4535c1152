#pragma once
#include "engine/stream/Stream.h"

// Slides a panel sideways. A new slide takes over from where the running one is, whose callback is dropped.
class PanelSlide {
public:
  // The callback comes when the panel stands at the target.
  void Start(engine::Component& panel, float targetX, float seconds, engine::Callback arrived = {});
  bool IsMoving() const { return _isMoving; }

private:
  engine::SubscriptionSlot _slide;
  bool _isMoving = false;
};
