/*
 * Turns pointer events into the Pointer state that paints the button's parts, without asking
 * whether the button is interactable. Enter, exit, down and up each set that state and pass the
 * event on to ScalableButton; down and up drop events that are not primary.
 */
#include "game/widgets/button/StateButtonBase.h"

#include "game/framework/tooltip/LongTapGaugeUiRect.h"

namespace Corvane::Framework {

void StateButtonBase::Refresh() {
  Pointer.Set(PointerState::Default);
  ScaleTo({1, 1, 1});
}

engine::Ref<::LongTapGaugeUiRect> StateButtonBase::LongTapGaugeUiRect() {
  // Looked up until one is found, and initialized only at that moment; a button without a gauge
  // searches again at each call.
  if (!_longTapGaugeUiRect) {
    _longTapGaugeUiRect = SceneObject()->Get<::LongTapGaugeUiRect>();
    if (_longTapGaugeUiRect) _longTapGaugeUiRect->Initialization();
  }
  return _longTapGaugeUiRect;
}

void StateButtonBase::SetLongTapAction(engine::Callback callBack) {
  if (auto gauge = LongTapGaugeUiRect()) gauge->SetCallBack(std::move(callBack));
}

void StateButtonBase::OnDeactivate() {
  Pointer.Set(PointerState::Default);
  ScalableButton::OnDeactivate();
}

void StateButtonBase::OnPointerExit(const engine::PointerEvent* eventData) {
  Pointer.Set(PointerState::Default);
  ScalableButton::OnPointerExit(eventData);
}

void StateButtonBase::OnPointerEnter(const engine::PointerEvent* eventData) {
  // Exit has set Default, so entering has to choose anew between pressed and hovered.
  Pointer.Set(IsPointerOuterDown() ? PointerState::Press : _pfHoverState);
  ScalableButton::OnPointerEnter(eventData);
}

void StateButtonBase::OnPointerDown(const engine::PointerEvent* eventData) {
  if (!IsPrimary(eventData)) return;
  ScalableButton::OnPointerDown(eventData);
  Pointer.Set(PointerState::Press);
}

void StateButtonBase::OnPointerUp(const engine::PointerEvent* eventData) {
  if (!IsPrimary(eventData)) return;
  Pointer.Set(IsPointerInnerDown() ? _pfHoverState : PointerState::Default);
  ScalableButton::OnPointerUp(eventData);
}

}  // namespace Corvane::Framework
