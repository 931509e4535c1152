#pragma once
#include "game/event/box/BoxGachaEventPart.h"
#include "game/framework/popup/PopUp.h"
#include "game/widgets/fwd.h"

class BoxGachaEventLineupPanel;
class BoxGachaEventLineupToggleButton;

// Every box of the event, a tab for each. It stays as the player has left it until the next detail comes.
class BoxGachaEventAllLineupPopup : public BoxGachaEventPart<PopUp> {
public:
  void OnInitialization() override;

private:
  // Shows the first.
  void SetData(const std::vector<BoxLineupRecord>& lineups);

  engine::Ref<BoxGachaEventLineupPanel> _lineupPanel;
  engine::Ref<ToggleButtonGroup> _toggleGroup;
  engine::Ref<engine::Transform> _tabButtonRoot;
  engine::Ref<BoxGachaEventLineupToggleButton> _tabButtonTemplate;
  std::vector<engine::Ref<BoxGachaEventLineupToggleButton>> _buttonList;

  FIELDS_ON(PopUp, _lineupPanel, _toggleGroup, _tabButtonRoot, _tabButtonTemplate)
};
