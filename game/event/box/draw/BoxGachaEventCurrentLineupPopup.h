#pragma once
#include "game/event/box/BoxGachaEventPart.h"
#include "game/framework/popup/PopUp.h"
#include "game/widgets/fwd.h"

class BoxGachaEventLineupPanel;

// What is left in the current box, and its change when that is allowed. It follows details and draws.
class BoxGachaEventCurrentLineupPopup : public BoxGachaEventPart<PopUp> {
public:
  void OnInitialization() override;

private:
  void SetData(const BoxLineupRecord& lineup);

  engine::Ref<BoxGachaEventLineupPanel> _lineupPanel;
  engine::Ref<SimpleButton> _resetButton;

  FIELDS_ON(PopUp, _lineupPanel, _resetButton)
};
