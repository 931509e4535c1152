/*
 * Resets an element to its default state and moves its colour to that of a pointer pallet. The
 * fade takes its length from the button beside the container; without animation or without a
 * button the base class does the painting.
 */
#include "game/widgets/button/StateButtonElement.h"

#include "engine/ui/Graphic.h"
#include "game/core/EasingUtility.h"
#include "game/core/ObservableUtility.h"
#include "game/widgets/button/SimpleButton.h"
#include "game/widgets/button/ToggleButton.h"

template <class TButton, class TState>
void StateButtonElement<TButton, TState>::Refresh() {
  SetPointer(PointerState::Default);
  SetState(TState::Default);
}

template <class TButton, class TState>
void StateButtonElement<TButton, TState>::SwitchPointerColor(engine::Graphic& graphic, const PointerPallet& pallet) {
  engine::Ref<TButton> button = OwnButton();
  if (!IsAnimation || !button) return ButtonElementBase::SwitchPointerColor(graphic, pallet);
  // The closures hold this reference and test it at each paint, as the graphic may be gone before
  // the fade ends.
  engine::Ref<engine::Graphic> shown = graphic;
  engine::Color from = graphic.Color(), to = ColorOf(pallet);
  auto paint = [shown](engine::Color color) {
    if (shown) shown->SetColor(color);
  };
  float time = button->HoverScaleTime;
  // The easing gets the share of time passed: 0.1 of 0.2 seconds gives 0.5. The end handler paints
  // the target itself, so the final colour does not depend on where the last tick fell.
  _fadeDisposable.Subscribe(
      ObservableUtility::StopWatch(time, true), *this,
      [=](float elapsed) { paint(engine::Lerp(from, to, EasingUtility::EaseOutQuad(0, 1, elapsed / time))); }, {},
      [=] { paint(to); });
}

template <class TButton, class TState>
engine::Ref<TButton> StateButtonElement<TButton, TState>::OwnButton() {
  if (!_button && Parent) _button = Parent->SceneObject()->Get<TButton>();
  return _button;
}

// The member bodies are visible only here, so each pair of button and state needs its own line or
// it will not link.
template class StateButtonElement<SimpleButton, SimpleButtonState>;
template class StateButtonElement<ToggleButton, ToggleButtonState>;
