/*
 * Carries a toggle from click to state. A click that may act passes through _takenClick and its
 * throttle to SwitchToggleState, which sets _state; the subscription on _state hands the value to
 * the container and tells the listeners. IsSelected and Interactable read the container, State
 * reads _state. In a group, a button that a click switches on reports itself, and the group then
 * sets all its members. Initialization has to come first, as it makes these links.
 */
#include "game/widgets/button/ToggleButton.h"

#include "game/widgets/button/ToggleButtonGroup.h"
#include "game/widgets/button/ToggleElementContainer.h"

namespace Corvane::Framework {

void ToggleButton::Initialization() {
  if (Initialized) return;
  StateButtonBase::Initialization();
  Container()->Initialization();
  // Old and new group are the same here, so this registers the button but reports no selection.
  SetToggleGroup(_group);
  Pointer.Subscribe(*this, [this](PointerState pointer) { Container()->SetPointer(pointer); });
  _state.Subscribe(*this, [this](ToggleButtonState state) { TellState(state); });
  _takenClick.AsStream().ThrottleFirst(TapInterval).Subscribe(*this, [this] { SwitchToggleState(); });
  // Set after the subscriptions, so that it reaches the container.
  SetState(ToggleButtonState::Default);
}

void ToggleButton::TellState(ToggleButtonState state) {
  // The container comes first, because IsSelected below reads the state from there.
  Container()->SetState(state);
  FollowInteractable();
  _onStateChanged.Next(state);
  if (IsSelected()) _onSelected.Next(state);
}

void ToggleButton::Show() {
  StateButtonBase::Show();
  Pointer.Set(PointerState::Default);
  Container()->Show();
}

void ToggleButton::Hide() {
  StateButtonBase::Hide();
  Pointer.Set(PointerState::Default);
  Container()->Hide();
}

void ToggleButton::Refresh() {
  StateButtonBase::Refresh();
  if (auto container = Container()) container->Refresh();
}

void ToggleButton::OnPointerClick(const engine::PointerEvent* eventData) {
  bool isTaken = IsPrimary(eventData) && HoldCount == 0;  // who hears of the click may hold the button
  StateButtonBase::OnPointerClick(eventData);
  if (isTaken) _takenClick.Next();
}

bool ToggleButton::IsSelected() const {
  ToggleButtonState state = Container()->State();
  return state == ToggleButtonState::Selected || state == ToggleButtonState::SelectedDisabled;
}

bool ToggleButton::Interactable() const {
  ToggleButtonState state = Container()->State();
  return state == ToggleButtonState::Default || state == ToggleButtonState::Selected;
}

engine::Ref<ToggleElementContainer> ToggleButton::Container() const {
  if (!_container) _container = SceneObject()->Get<ToggleElementContainer>();
  return _container;
}

void ToggleButton::SetGroup(const engine::Ref<ToggleButtonGroup>& group) {
  // Set before the call, so that SetToggleGroup takes the new group for the old one: the former
  // group is not told, and a button that is on does not report itself.
  _group = group;
  SetToggleGroup(group);
}

void ToggleButton::SetToggleGroup(const engine::Ref<ToggleButtonGroup>& newGroup) {
  engine::Ref<ToggleButtonGroup> oldGroup = _group;
  if (oldGroup) oldGroup->UnregisterToggleButton(*this);
  if (newGroup) _group = newGroup;
  if (_group && Interactable()) _group->RegisterToggleButton(*this);
  if (newGroup && newGroup != oldGroup && IsSelected() && Interactable()) newGroup->NotifyToggleSelected(*this);
}

void ToggleButton::SwitchToggleState() {
  if (!Interactable() || FreezeInteraction) return;
  if (State() == ToggleButtonState::Default) {
    SetState(ToggleButtonState::Selected);
    // For a member the new state is told twice: by the line above, and again when the group sets
    // every member, since SetState tells an unchanged state too.
    if (_group) _group->NotifyToggleSelected(*this);
  } else if (State() == ToggleButtonState::Selected && !_group) {
    SetState(ToggleButtonState::Default);
  }
}

engine::Stream<> ToggleButton::OnEnabledClickAsObservable() const {
  // The filter runs when the click is told, before the switch, so it judges the state that the
  // click met. FreezeInteraction plays no part in it.
  return OnClickAsObservable().Where(
      [this] { return State() == ToggleButtonState::Default || State() == ToggleButtonState::Selected; });
}

engine::Stream<> ToggleButton::OnDisabledClickAsObservable(int intervalMillisecound) const {
  return OnClickAsObservable(intervalMillisecound).Where([this] {
    return State() == ToggleButtonState::DefaultDisabled;
  });
}

REGISTER(ToggleButton);

}  // namespace Corvane::Framework
