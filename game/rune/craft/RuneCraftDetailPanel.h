#pragma once
#include "game/framework/component/SimplePanel.h"
#include "game/rune/fwd.h"

// The rune that is selected in the workshop's grid.
class RuneCraftDetailPanel : public SimplePanel {
public:
  void OnInitialization() override;

private:
  engine::Ref<RuneInfoPanel> _currentRunePanel;
  FIELDS_ON(SimplePanel, _currentRunePanel)
};
