#pragma once
#include "game/battle/flow/fwd.h"
#include "game/framework/popup/PopUp.h"

// The menu of a battle: a tab for each panel. The battle stands still while it is open.
class BattleMenuPopup : public PopUp {
public:
  struct ButtonHolder {
    engine::Ref<ToggleButton> Button;
    engine::Ref<SimplePanel> Panel;
    FIELDS(Button, Panel)
  };

  void OnInitialization() override;
  // Always on its first tab.
  void OnShow() override;
  void OnHide() override;
  // For good: only the tutorial's tabs remain.
  void SetDisableTutorialButtons();

private:
  // None outside of a battle.
  engine::Ref<BattleTimeScaleController> TimeScale() const;
  void Open(const engine::Ref<SimplePanel>& panel);

  std::vector<ButtonHolder> _tutorialHolderList;
  std::vector<ButtonHolder> _commonHolderList;
  std::vector<ButtonHolder> _usedList;
  engine::Ref<SimplePanel> _activePanel;
  FIELDS_ON(PopUp, _tutorialHolderList, _commonHolderList)
};
