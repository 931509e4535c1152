/*
 * Turns pointer events into a stream of clicks and a tint: the interactable flag and the pressed
 * state choose one of three looks, and ShowState passes it to the graphic beside the button only
 * when it differs from the last one.
 */
#include "engine/ui/Button.h"

#include "engine/ui/Canvas.h"
#include "engine/ui/Graphic.h"

namespace engine {

REGISTER(Button);

void Button::SetInteractable(bool interactable) {
  _interactable = interactable;
  ShowState();
}

void Button::OnDeactivate() { _isPressed = false; }

void Button::OnPointerDown(const PointerEvent* event) {
  // A null event passes like button 0; only other buttons are dropped.
  if (event && event->Button != 0) return;
  _isPressed = true;
  ShowState();
}

void Button::OnPointerUp(const PointerEvent* event) {
  if (event && event->Button != 0) return;
  _isPressed = false;
  ShowState();
}

void Button::OnPointerClick(const PointerEvent* event) {
  if (event && event->Button != 0) return;
  if (IsLive() && _interactable && IsInteractable(*this)) _onClick.Next();
}

void Button::ShowState() {
  if (!IsLive()) return;
  Look look = !_interactable ? Look::Disabled : _isPressed ? Look::Pressed : Look::Normal;
  if (std::exchange(_shown, look) == look) return;
  Ref<Graphic> graphic = SceneObject()->Get<Graphic>();
  if (!graphic) return;
  graphic->FadeTint(look == Look::Disabled ? _disabledTint : look == Look::Pressed ? _pressedTint : Color::White(), 0);
}

}  // namespace engine
