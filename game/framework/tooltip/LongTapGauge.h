#pragma once
#include "game/framework/tooltip/PointerPositionUiBase.h"

namespace Corvane::Framework {

// Fills while it is shown and then runs the action.
class LongTapGauge : public PointerPositionUiBase {
public:
  void OnShow() override;
  void OnHide() override;
  void OnDeactivate() override;

  void SetCallBack(engine::Callback callBack) { _callBack = std::move(callBack); }

private:
  engine::Ref<engine::Image> _gaugeImage;
  float _gaugeTime = 0.6f;  // seconds
  engine::Callback _callBack;
  engine::SubscriptionSlot _gaugeDisposable;
  FIELDS_ON(PointerPositionUiBase, _gaugeImage, _gaugeTime)
};

}  // namespace Corvane::Framework
