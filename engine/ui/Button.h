#pragma once
#include "engine/math/Color.h"
#include "engine/stream/Subject.h"
#include "engine/ui/PointerEvent.h"

namespace engine {

// A plain button: no throttle, no sound. It counts only while live and interactable.
class Button : public Component, public PointerTarget {
public:
  static constexpr bool IsRectangular = true;

  bool Interactable() const override { return _interactable; }
  void SetInteractable(bool interactable);
  Stream<> OnClick() const { return _onClick; }

  void OnActivate() override { ShowState(); }
  void OnDeactivate() override;
  void OnFieldsSet() override { ShowState(); }
  void OnPointerDown(const PointerEvent* event) override;
  void OnPointerUp(const PointerEvent* event) override;
  void OnPointerClick(const PointerEvent* event) override;
  FIELDS(AS(Interactable, _interactable), AS(PressedTint, _pressedTint), AS(DisabledTint, _disabledTint))

private:
  enum class Look { Normal, Pressed, Disabled };
  void ShowState();

  Subject<> _onClick;
  bool _interactable = true;
  bool _isPressed = false;
  Look _shown = Look::Normal;
  // The graphic beside the button takes them.
  Color _pressedTint{0.8f, 0.8f, 0.8f};
  Color _disabledTint{0.75f, 0.75f, 0.75f, 0.6f};
};

}  // namespace engine
