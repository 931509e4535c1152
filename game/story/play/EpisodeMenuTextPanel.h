/*
 * Two toggles in one group hold the choice, and a save button stores it.
 */
#pragma once
#include "game/framework/component/SimplePanel.h"
#include "game/widgets/fwd.h"

// Whether a line is typed out or shown at once.
class EpisodeMenuTextPanel : public SimplePanel {
public:
  using SimplePanel::Show;
  void OnInitialization() override;
  void Show() override;
  void Refresh() override;

private:
  void Choose(bool isTyped);
  void Save();

  engine::Ref<ToggleButton> _characterButton, _togetherButton;
  engine::Ref<ToggleButtonGroup> _toggleGroup;
  engine::Ref<SimpleButton> _saveButton;
  // The value last read from the settings, not the toggle now selected; Refresh replaces it.
  bool _currentSetting = true;
  FIELDS_ON(SimplePanel, _characterButton, _togetherButton, _toggleGroup, _saveButton)
};
