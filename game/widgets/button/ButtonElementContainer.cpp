/*
 * Runs a button's element and passes its calls, states and pointer states on to the parts in
 * StateUiList. Initialization, Show, Hide and Refresh each serve the container first and then its
 * parts in list order. Changes arrive through the two subscriptions made in Initialization.
 */
#include "game/widgets/button/ButtonElementContainer.h"

#include "game/widgets/button/SimpleButtonElement.h"
#include "game/widgets/button/ToggleButtonElement.h"

template <class TElement>
void ButtonElementContainer<TElement>::Initialization() {
  if (this->Initialized) return;
  TElement::Initialization();
  for (auto& element : StateUiList) {
    // Each part knows its parent before its own Initialization runs.
    element->SetParentAndRoot(*this);
    element->Initialization();
  }
  // Subscribed after the loop, so a state only ever reaches parts that are initialised.
  this->StateProperty.Subscribe(*this, [this](ButtonState state) { ChangeButtonState(state); });
  this->PointerProperty.Subscribe(*this, [this](PointerState pointerState) { ChangePointerState(pointerState); });
}

template <class TElement>
void ButtonElementContainer<TElement>::Show() {
  TElement::Show();
  for (auto& element : StateUiList) element->Show();
}

template <class TElement>
void ButtonElementContainer<TElement>::Hide() {
  TElement::Hide();
  for (auto& element : StateUiList) element->Hide();
}

template <class TElement>
void ButtonElementContainer<TElement>::Refresh() {
  TElement::Refresh();
  for (auto& element : StateUiList) element->Refresh();
}

template <class TElement>
void ButtonElementContainer<TElement>::ChangeButtonState(ButtonState state) {
  for (auto& element : StateUiList) element->SetState(state);
}

template <class TElement>
void ButtonElementContainer<TElement>::ChangePointerState(PointerState pointerState) {
  for (auto& element : StateUiList) element->SetPointer(pointerState);
}

// The bodies are in this source file, so each element type needs its instantiation here; a
// container of another type would not link without one.
template class ButtonElementContainer<SimpleButtonElement>;
template class ButtonElementContainer<ToggleButtonElement>;
