/*
 * Declares one row of a topic list. The group and the choice belong to the list and are handed in
 * with each fill.
 */
#pragma once
#include "engine/ui/ListView.h"
#include "game/widgets/fwd.h"

// A title that can be chosen.
class TopicCellView : public engine::ListCell {
public:
  void SetTitle(const std::string& title);
  void SetChoice(const engine::Ref<ToggleButtonGroup>& group, bool isSelected, engine::Callback onClick);

private:
  engine::Ref<ToggleButton> _toggleButton;
  engine::Ref<engine::TextGraphic> _titleText;
  // Keeps the tap of the present row alone.
  engine::SubscriptionSlot _onClickDisposable;
  FIELDS_ON(ListCell, _toggleButton, _titleText)
};
