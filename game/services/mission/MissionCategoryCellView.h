/*
 * Declares the tab of one mission category, with its name, icon, badge and toggle button.
 */
#pragma once
#include "engine/ui/ListView.h"
#include "game/net/records/fwd.h"
#include "game/widgets/fwd.h"

class MissionCategoryCellView : public engine::ListCell {
public:
  void SetData(const CorvaneServer::MissionCategoryResponse& category);
  /* Call it after SetData, which initializes the toggle button used here. */
  void SetChoice(const engine::Ref<ToggleButtonGroup>& group, bool isSelected, engine::Callback onClick);

private:
  engine::Ref<engine::TextGraphic> _categoryNameText;
  engine::Ref<ImageLoader> _iconLoader;
  engine::Ref<ToggleButton> _toggleButton;
  engine::Ref<engine::SceneObject> _badgeObject;
  engine::Ref<engine::TextGraphic> _badgeText;
  engine::SubscriptionSlot _onClickDisposable;
  /* The code uses these without assigning them, so they must be filled in before SetData runs. */
  FIELDS_ON(ListCell, _categoryNameText, _iconLoader, _toggleButton, _badgeObject, _badgeText)
};
