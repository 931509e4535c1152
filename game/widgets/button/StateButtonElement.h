#pragma once
#include "game/widgets/button/ButtonElementBase.h"

enum class SimpleButtonState { Default, Disabled };
ENUM_NAMES(SimpleButtonState, Default, Disabled)
enum class ToggleButtonState { Default, Selected, DefaultDisabled, SelectedDisabled };
ENUM_NAMES(ToggleButtonState, Default, Selected, DefaultDisabled, SelectedDisabled)

// An element that is painted by its button's state as well. TButton is the class of that button.
template <class TButton, class TState>
class StateButtonElement : public ButtonElementBase {
public:
  using ButtonState = TState;
  engine::Rx<TState> StateProperty;

  TState State() const { return StateProperty.Value(); }
  void SetState(TState state) { StateProperty.Set(state); }

  void Refresh() override;
  // Fades from the colour that is shown now, as long as the button's hover takes.
  void SwitchPointerColor(engine::Graphic& graphic, const PointerPallet& pallet) override;

protected:
  // That beside the container; none without one.
  engine::Ref<TButton> OwnButton();

private:
  engine::Ref<TButton> _button;
  engine::SubscriptionSlot _fadeDisposable;
  FIELDS_ON(ButtonElementBase)
};
