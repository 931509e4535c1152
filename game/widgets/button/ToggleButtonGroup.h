#pragma once
#include "game/framework/component/ComponentUiBase.h"
#include "game/widgets/fwd.h"

// Toggle buttons of which one is on. Indices are places in the order of registration; buttons that are gone don't
// count.
class ToggleButtonGroup : public ComponentUiBase {
public:
  void RegisterToggleButton(const engine::Ref<ToggleButton>& toggle);
  void UnregisterToggleButton(const engine::Ref<ToggleButton>& toggle);
  bool ValidateToggleIsInGroup(const engine::Ref<ToggleButton>& toggle) const;
  // Switches the member on and all others off; disabled ones stay disabled.
  void NotifyToggleSelected(const engine::Ref<ToggleButton>& toggle);
  // As a click on that member; nothing for an index without one.
  void SelectedToggleIndex(int index);
  // None when none is on, or only a disabled one.
  engine::Ref<ToggleButton> GetSelectedToggleButton() const;

private:
  std::vector<engine::Ref<ToggleButton>> Members() const;

  std::vector<engine::Ref<ToggleButton>> _toggleButtonList;
  FIELDS_ON(ComponentUiBase)
};
