#pragma once
#include "game/framework/tooltip/PointerPositionUiRectBase.h"

// Beside a button: a long press fills a gauge and then runs the action.
class LongTapGaugeUiRect : public PointerPositionUiRectBase {
public:
  engine::Callback CallBack;

  void OnPointerDown(const engine::PointerEvent* eventData) override;
  void OnPointerUp(const engine::PointerEvent* eventData) override;
  void OnPointerExit(const engine::PointerEvent* eventData) override;
  void Rent() override;

  // Hides the gauge first.
  void SetCallBack(engine::Callback callBack);
  // None when what it shows is no gauge.
  engine::Ref<::LongTapGauge> LongTapGauge() const;
  FIELDS_ON(PointerPositionUiRectBase)
};
