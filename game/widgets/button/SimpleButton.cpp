/*
 * Keeps the button's state and pointer as observable values and passes their changes to an
 * optional element container. Initialization makes these links; showing, hiding and refreshing go
 * to the base first and then to the container.
 */
#include "game/widgets/button/SimpleButton.h"

#include "game/widgets/button/SimpleElementContainer.h"

namespace Corvane::Framework {

void SimpleButton::Initialization() {
  // A second run would subscribe everything twice.
  if (Initialized) return;
  StateButtonBase::Initialization();
  // Subscribed before the container is looked up, so a button without one still rises and sinks.
  _state.Subscribe(*this, [this] { FollowInteractable(); });
  auto container = Container();
  if (!container) return;
  container->Initialization();
  Pointer.Subscribe(*this, [container](PointerState pointer) { container->SetPointer(pointer); });
  _state.Subscribe(*this, [container](SimpleButtonState state) { container->SetState(state); });
}

void SimpleButton::Show() {
  StateButtonBase::Show();
  // Clears the pointer look left from before, ahead of the container being shown.
  Pointer.Set(PointerState::Default);
  if (auto container = Container()) container->Show();
}

void SimpleButton::Hide() {
  StateButtonBase::Hide();
  Pointer.Set(PointerState::Default);
  if (auto container = Container()) container->Hide();
}

void SimpleButton::Refresh() {
  StateButtonBase::Refresh();
  if (auto container = Container()) container->Refresh();
}

void SimpleButton::SetInteractable(bool interactable) {
  SetState(interactable ? SimpleButtonState::Default : SimpleButtonState::Disabled);
}

engine::Ref<SimpleElementContainer> SimpleButton::Container() {
  if (!_container) _container = SceneObject()->Get<SimpleElementContainer>();
  return _container;
}

engine::Stream<> SimpleButton::OnEnabledClickAsObservable(int intervalMillisecound) const {
  // The interval runs before the state is tested: a disabled click at 0 ms also swallows an
  // enabled one at 60 ms when the interval is 100.
  return OnClickAsObservable(intervalMillisecound).Where([this] { return State() == SimpleButtonState::Default; });
}

engine::Stream<> SimpleButton::OnDisabledClickAsObservable(int intervalMillisecound) const {
  return OnClickAsObservable(intervalMillisecound).Where([this] { return State() == SimpleButtonState::Disabled; });
}

REGISTER(SimpleButton);

}  // namespace Corvane::Framework
