/*
 * Turns holding the button into a stream of presses. A primary pointer going down starts the
 * clock, a check in each frame sends a press once the interval has passed, and release, exit or
 * deactivation ends it.
 */
#include "game/widgets/choice/NumericStepperButton.h"

#include "engine/app/Time.h"

void NumericStepperButton::Initialization() {
  if (Initialized) return;
  SimpleButton::Initialization();
  engine::EveryFrame().Subscribe(*this, [this] { Repeat(); });
}

void NumericStepperButton::OnDeactivate() {
  SimpleButton::OnDeactivate();
  // Otherwise a button hidden while held could go on stepping once it is shown again.
  _isPress = false;
}

void NumericStepperButton::OnPointerDown(const engine::PointerEvent* eventData) {
  SimpleButton::OnPointerDown(eventData);
  if (!IsPrimary(eventData)) return;
  _isPress = true;
  _lastPressTime = engine::Time::Now();
  _count = 0;
}

void NumericStepperButton::OnPointerUp(const engine::PointerEvent* eventData) {
  SimpleButton::OnPointerUp(eventData);
  _isPress = false;
}

void NumericStepperButton::OnPointerExit(const engine::PointerEvent* eventData) {
  SimpleButton::OnPointerExit(eventData);
  _isPress = false;
}

float NumericStepperButton::PressInterval() const {
  // Counts 0 to 5 give six steps 0.2 seconds apart, 6 to 15 ten steps at 0.1, and later ones
  // follow at 0.05.
  if (_count <= SpeedUpCount1) return PressInterval1;
  return _count <= SpeedUpCount2 ? PressInterval2 : PressInterval3;
}

void NumericStepperButton::Repeat() {
  if (!_isPress || engine::Time::Now() - _lastPressTime <= PressInterval()) return;
  // Time beyond the interval is dropped, so a slow frame gives one step and not several.
  _lastPressTime = engine::Time::Now();
  PressSubject.Next();
  _count++;
}

REGISTER(NumericStepperButton);
