/*
 * Keeps a toggle's state, its two elements and its listeners in step.
 */
#include "game/script/ui/ToggleButton.h"

namespace ScriptEngine {

REGISTER_AS(ToggleButton, "ScriptEngine.ToggleButton");

void ToggleButton::SetIsOn(bool isOn) {
  // The new state is stored first, since ToggleChange reads it; an unchanged one tells nobody.
  if (std::exchange(_isOn, isOn) != isOn) ToggleChange(true);
}

void ToggleButton::ToggleChange(bool invokeEvent) {
  if (_offTarget) _offTarget->SetVisible(!_isOn);
  if (_onTarget) _onTarget->SetVisible(_isOn);
  if (invokeEvent) _onToggleChanged.Next(bool(_isOn));
}

void ToggleButton::OnPointerClick(const engine::PointerEvent* event) {
  if (!event || event->Button == 0) SetIsOn(!_isOn);
}

}  // namespace ScriptEngine
