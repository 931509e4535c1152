#pragma once
#include "game/event/box/BoxGachaEventData.h"
#include "game/framework/popup/PopUp.h"
#include "game/widgets/fwd.h"

class BoxGachaEventLineupPanel;
class BoxGachaEventLineupToggleButton;

// Every box of the event, a tab for each.
class BoxGachaEventAllLineupPopup : public PopUp {
public:
  void OnInitialization() override;
  // Shows the first.
  BoxGachaEventAllLineupPopup& SetData(const std::vector<BoxLineupRecord>& lineups);

private:
  engine::Ref<BoxGachaEventLineupPanel> _lineupPanel;
  engine::Ref<ToggleButtonGroup> _toggleGroup;
  engine::Ref<engine::Transform> _tabButtonRoot;
  engine::Ref<BoxGachaEventLineupToggleButton> _tabButtonTemplate;
  std::vector<engine::Ref<BoxGachaEventLineupToggleButton>> _buttonList;

  FIELDS_ON(PopUp, _lineupPanel, _toggleGroup, _tabButtonRoot, _tabButtonTemplate)
};
