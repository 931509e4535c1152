#pragma once
#include "game/framework/component/SimplePanel.h"
#include "game/widgets/fwd.h"

namespace Corvane::Framework {

// Tabs, of which each shows its own content. None is on until its owner calls ActivateTabIndex.
class TabGroup : public SimplePanel {
public:
  struct TabUnit {
    engine::Ref<ToggleButton> TabButton;
    engine::Ref<engine::SceneObject> TabShowObject;
    // What lies on that object; shown and hidden in its place.
    std::vector<engine::Ref<CorvaneBehaviour>> CorvaneBehaviours;
    FIELDS(TabButton, TabShowObject)
  };

  engine::Ref<::ToggleButtonGroup> ToggleButtonGroup;
  std::vector<TabUnit> TabList;

  void OnInitialization() override;
  void OnShow() override;

  // Also when a tab is chosen again.
  engine::Stream<int> OnChangedTabIndex() const { return _onChangedTabIndex; }
  // Without a word to the buttons.
  void ActivateTab(int activeTab);
  void ActivateTabIndex(int activeTab);
  void DisableTabIndex(int disableTab);
  // Not selected, whatever it was.
  void EnableTabIndex(int enableTab);
  static void ActiveSceneObject(const engine::Ref<engine::SceneObject>& target, bool active);
  static void ActiveCorvaneBehaviours(const std::vector<engine::Ref<CorvaneBehaviour>>& list, bool active);

private:
  engine::Subject<int> _onChangedTabIndex;
  FIELDS_ON(SimplePanel, ToggleButtonGroup, TabList)
};

}  // namespace Corvane::Framework
