#pragma once
#include "game/services/item/ItemData.h"
#include "game/widgets/list/CorvaneCellViewBase.h"

// An item with its amount and a button that uses it, or says why it cannot be used.
class ItemCellViewBase : public CorvaneCellViewBase {
public:
  engine::Ref<engine::TextGraphic> ItemNameText;
  engine::Ref<engine::TextGraphic> ItemDescriptionText;
  engine::Ref<engine::TextGraphic> ItemAmountText;
  engine::Ref<SimpleButton> ConsumeButton;
  engine::Color EmptyTextColor;

  void SetData(const ItemCellData& row, engine::Callback useCallback);

protected:
  // Whether one more would have an effect, owned or not.
  virtual bool CanUseItem(const ItemCellData& row) const = 0;
  // What the player reads when it would not.
  virtual const char* LimitMessage() const = 0;

private:
  static bool IsHaveItem(const ItemCellData& row);
  void ChangeButtonState(const ItemCellData& row);
  void PopupError(const ItemCellData& row) const;

  engine::Subscriptions _rowSubscriptions;
  FIELDS_ON(CorvaneCellViewBase, ItemNameText, ItemDescriptionText, ItemAmountText, ConsumeButton, EmptyTextColor)
};
