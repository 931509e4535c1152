/*
 * Keeps toggle buttons in order of registration and switches the others off when one goes on. A
 * button that was switched on calls NotifyToggleSelected, which sets the state of all members;
 * SelectedToggleIndex goes the other way and starts such a switch on a member.
 */
#include "game/widgets/button/ToggleButtonGroup.h"

#include "game/core/GenericUtility.h"
#include "game/widgets/button/ToggleButton.h"

using State = ToggleButton::ToggleButtonState;

void ToggleButtonGroup::RegisterToggleButton(const engine::Ref<ToggleButton>& toggle) {
  Initialization();  // it shows nothing, so nobody else may think of it
  GenericUtility::AddUnique(_toggleButtonList, toggle);
}

void ToggleButtonGroup::UnregisterToggleButton(const engine::Ref<ToggleButton>& toggle) {
  std::erase(_toggleButtonList, toggle);
}

bool ToggleButtonGroup::ValidateToggleIsInGroup(const engine::Ref<ToggleButton>& toggle) const {
  auto members = Members();
  return toggle && std::find(members.begin(), members.end(), toggle) != members.end();
}

void ToggleButtonGroup::NotifyToggleSelected(const engine::Ref<ToggleButton>& toggle) {
  if (!ValidateToggleIsInGroup(toggle)) return;
  // Runs over a copy, since SetState tells listeners, and these may register or remove buttons
  // meanwhile.
  for (auto& member : Members()) {
    if (!member) continue;  // removed by who heard of another
    if (member == toggle) {
      member->SetState(member->Interactable() ? State::Selected : State::SelectedDisabled);
    } else {
      // When another is chosen, Selected becomes Default and SelectedDisabled becomes
      // DefaultDisabled.
      member->SetState(member->Interactable() ? State::Default : State::DefaultDisabled);
    }
  }
}

void ToggleButtonGroup::SelectedToggleIndex(int index) {
  // Places are counted after the gone ones are dropped: if the first of three is gone, index 0
  // means the second.
  auto members = Members();
  if (index >= 0 && index < static_cast<int>(members.size())) members[index]->SwitchToggleState();
}

engine::Ref<ToggleButton> ToggleButtonGroup::GetSelectedToggleButton() const {
  for (auto& member : Members()) {
    if (member->State() == State::Selected) return member;
  }
  return {};
}

std::vector<engine::Ref<ToggleButton>> ToggleButtonGroup::Members() const {
  auto members = _toggleButtonList;
  std::erase(members, nullptr);
  return members;
}

REGISTER(ToggleButtonGroup);
