#pragma once
#include "game/framework/popup/PopUp.h"

// The settings of the player, a panel for each tab.
class HomeMenuPopup : public PopUp {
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
