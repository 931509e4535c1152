#pragma once
#include "engine/ui/PointerEvent.h"
#include "game/script/ui/UIElement.h"

namespace ScriptEngine {

// Flips at each click and shows one of two elements for its state; until the first change, what the layout shows.
class ToggleButton : public engine::Component, public engine::PointerTarget {
public:
  static constexpr bool IsRectangular = true;

  bool IsOn() const { return _isOn; }
  void SetIsOn(bool isOn);
  engine::Stream<bool> OnToggleChanged() const { return _onToggleChanged; }
  void ToggleChange(bool invokeEvent);

  bool IsSwitch() const override { return true; }
  void OnPointerClick(const engine::PointerEvent* event) override;

private:
  engine::Ref<UIElement> _offTarget, _onTarget;
  bool _isOn = false;
  engine::Subject<bool> _onToggleChanged;
  FIELDS(_offTarget, _onTarget, _isOn)
};

}  // namespace ScriptEngine
