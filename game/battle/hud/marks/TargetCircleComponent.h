#pragma once
#include "game/framework/component/ComponentUiBase.h"

// The circle that turns on the ground under a unit.
class TargetCircleComponent : public ComponentUiBase {
public:
  int PositionNumber = 1;  // of the unit that it marks

  void OnShow() override;
  void OnHide() override { Stop(); }
  void OnClose() override { Stop(); }
  void Play();
  void Stop() { _disposable.Clear(); }

private:
  float _scale = 1;
  float _rotateZ = 1;  // degrees a frame
  float _posY = 0.01f;
  engine::SubscriptionSlot _disposable;
  FIELDS_ON(ComponentUiBase, _scale, _rotateZ, _posY, PositionNumber)
};
