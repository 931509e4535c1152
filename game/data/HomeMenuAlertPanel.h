#pragma once
#include "game/framework/component/SimplePanel.h"
#include "game/widgets/fwd.h"

// Whether the player wants to be asked when a month's payments get high.
class HomeMenuAlertPanel : public SimplePanel {
public:
  void OnInitialization() override;
  void Refresh() override;

private:
  void Select(bool isOn);
  void Save();

  engine::Ref<ToggleButton> _showButton;
  engine::Ref<ToggleButton> _notShowButton;
  engine::Ref<ToggleButtonGroup> _toggleGroup;
  engine::Ref<SimpleButton> _saveButton;
  engine::Ref<engine::Label> _descText;
  bool _currentSetting = false;  // as last saved
  FIELDS_ON(SimplePanel, _showButton, _notShowButton, _toggleGroup, _saveButton, _descText)
};
