/*
 * Declares the cell and the scroller of the stamina popup, which supply the limit test, the list
 * and the use to the shared item bases.
 */
#pragma once
#include "game/services/item/ItemCellViewBase.h"
#include "game/services/item/ItemScrollerBase.h"

class ItemStaminaCellView : public ItemCellViewBase {
protected:
  bool CanUseItem(const ItemCellData& row) const override;
  const char* LimitMessage() const override { return "これ以上回復できません"; }
  FIELDS_ON(ItemCellViewBase)
};

// A tap uses the item at once.
class ItemStaminaScroller : public ItemScrollerBase {
protected:
  // ItemController publishes this list again after each use, so the rows follow the countdown.
  const ItemData::ItemList& ListOf(const ItemData& data) const override { return data.StaminaItemListResponse; }
  void Use(const ItemCellData& row) override;
  FIELDS_ON(ItemScrollerBase)
};
