#pragma once
#include "game/rune/fwd.h"
#include "game/widgets/list/CorvaneCellViewBase.h"

// A rune with a button, or with the card that wears it in the button's place.
class RuneListCell : public CorvaneCellViewBase {
public:
  engine::Ref<SimpleButton> ExecuteButton;
  engine::SubscriptionSlot OnClickDisposable;  // for whoever listens to that button

  RuneListCell& SetButtonText(const std::string& text);
  void SetData(const RuneRecord& rune);

private:
  engine::Ref<engine::TextGraphic> _executeButtonText;
  engine::Ref<RuneInfoPanel> _runeInfoPanel;
  engine::Ref<RuneCardThumbnail> _equipedCardThumbnail;
  FIELDS_ON(CorvaneCellViewBase, ExecuteButton, _executeButtonText, _runeInfoPanel, _equipedCardThumbnail)
};
