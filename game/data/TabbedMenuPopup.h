#pragma once
#include "game/framework/popup/PopUp.h"

// Settings, a panel for each tab.
class TabbedMenuPopup : public PopUp {
public:
  struct ButtonHolder {
    engine::Ref<ToggleButton> Button;
    engine::Ref<SimplePanel> Panel;
    FIELDS(Button, Panel)
  };

  void OnInitialization() override;
  // Always with the first tab.
  void OnShow() override;
  void OnHide() override;

private:
  void Change(const ButtonHolder& holder);

  std::vector<ButtonHolder> _buttonHolderList;
  engine::Ref<SimplePanel> _activePanel;
  FIELDS_ON(PopUp, _buttonHolderList)
};
