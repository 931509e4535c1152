#pragma once
#include "game/event/box/BoxGachaEventPart.h"
#include "game/framework/popup/PopUp.h"
#include "game/widgets/fwd.h"

class BoxGachaEventLineupPanel;

// What is left in the current box, and its change when that is allowed.
class BoxGachaEventCurrentLineupPopup : public BoxGachaEventPart<PopUp> {
public:
  void OnInitialization() override;
  // With the box as the last detail or draw has left it.
  void Open();

private:
  engine::Ref<BoxGachaEventLineupPanel> _lineupPanel;
  engine::Ref<SimpleButton> _resetButton;

  FIELDS_ON(PopUp, _lineupPanel, _resetButton)
};
