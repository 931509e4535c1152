/*
 * Shows the content of one tab and hides that of the others. A click runs ActivateTab for the
 * contents while the toggle button switches itself; ActivateTabIndex does both from code.
 * OnInitialization gathers the parts of each tab, and whether there are any decides how its
 * content is switched.
 */
#include "game/widgets/button/TabGroup.h"

#include "game/widgets/button/ToggleButton.h"
#include "game/widgets/button/ToggleButtonGroup.h"

namespace Corvane::Framework {

void TabGroup::OnInitialization() {
  ToggleButtonGroup->Initialization();
  for (int i = 0; i < static_cast<int>(TabList.size()); i++) {
    TabUnit& tab = TabList[i];
    tab.TabButton->Initialization();
    tab.TabButton->OnEnabledClickAsObservable().Subscribe(*this, [this, i] { ActivateTab(i); });
    for (auto& component : tab.TabShowObject->Components()) {
      if (auto* part = dynamic_cast<CorvaneBehaviour*>(component.get())) tab.CorvaneBehaviours.push_back(part);
    }
  }
}

void TabGroup::OnShow() {
  ToggleButtonGroup->Show();
  for (auto& tab : TabList) tab.TabButton->Show();
}

void TabGroup::ActivateTab(int activeTab) {
  // Told before the contents change, and for an index beyond the list as well: with three tabs, 7
  // is told and then hides all three.
  _onChangedTabIndex.Next(activeTab);
  for (int i = 0; i < static_cast<int>(TabList.size()); i++) {
    const TabUnit& tab = TabList[i];
    // An object without such parts is switched on or off as a whole.
    if (tab.CorvaneBehaviours.empty()) {
      ActiveSceneObject(tab.TabShowObject, i == activeTab);
    } else {
      ActiveCorvaneBehaviours(tab.CorvaneBehaviours, i == activeTab);
    }
  }
}

void TabGroup::ActivateTabIndex(int activeTab) {
  ActivateTab(activeTab);
  // The group counts its members in order of registration, ActivateTab counts TabList, so both
  // need the same order. A disabled button refuses the switch, though its content is shown by
  // then.
  ToggleButtonGroup->SelectedToggleIndex(activeTab);
}

void TabGroup::DisableTabIndex(int disableTab) {
  TabList.at(disableTab).TabButton->SetState(ToggleButtonState::DefaultDisabled);
}

void TabGroup::EnableTabIndex(int enableTab) { TabList.at(enableTab).TabButton->SetState(ToggleButtonState::Default); }

void TabGroup::ActiveSceneObject(const engine::Ref<engine::SceneObject>& target, bool active) {
  target->SetActive(active);
}

void TabGroup::ActiveCorvaneBehaviours(const std::vector<engine::Ref<CorvaneBehaviour>>& list, bool active) {
  for (auto& part : list) part->SetVisible(active);
}

REGISTER(TabGroup);

}  // namespace Corvane::Framework
