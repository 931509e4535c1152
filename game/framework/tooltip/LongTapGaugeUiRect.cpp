/*
 * Shows the gauge on a press and hides it when the pointer is released or leaves, so the action
 * needs a press that lasts.
 */
#include "game/framework/tooltip/LongTapGaugeUiRect.h"

#include "game/framework/tooltip/LongTapGauge.h"

void LongTapGaugeUiRect::OnPointerDown(const engine::PointerEvent*) { ShowComponent(); }
void LongTapGaugeUiRect::OnPointerUp(const engine::PointerEvent*) { HideComponent(); }
void LongTapGaugeUiRect::OnPointerExit(const engine::PointerEvent*) { HideComponent(); }

void LongTapGaugeUiRect::Rent() {
  PointerPositionUiRectBase::Rent();
  // Elements with the same template share one gauge, so each rent replaces the callback that
  // another element may have left there.
  if (auto gauge = LongTapGauge()) gauge->SetCallBack(CallBack);
}

void LongTapGaugeUiRect::SetCallBack(engine::Callback callBack) {
  // The gauge gets this at the next rent; one that is already filling keeps the callback it was
  // given.
  CallBack = {*this, [this, callBack] {
                HideComponent();
                callBack();
              }};
}

engine::Ref<::LongTapGauge> LongTapGaugeUiRect::LongTapGauge() const { return engine::As<::LongTapGauge>(Component); }

REGISTER(LongTapGaugeUiRect);
