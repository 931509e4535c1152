/*
 * Makes the common item list one for boosters: the scroller picks their list from the data and
 * handles a use, the cell sets the limit and its message.
 */
#pragma once
#include "game/services/item/ItemCellViewBase.h"
#include "game/services/item/ItemScrollerBase.h"

class ItemBoosterCellView : public ItemCellViewBase {
protected:
  // Depends on the time left for the item's kind, so items of another kind can stay usable.
  bool CanUseItem(const ItemCellData& row) const override;
  const char* LimitMessage() const override {
    return "ブースターの残り時間が100時間より多いため\nこれ以上使用することができません。";
  }
  FIELDS_ON(ItemCellViewBase)
};

// A tap asks first.
class ItemBoosterScroller : public ItemScrollerBase {
protected:
  const ItemData::ItemList& ListOf(const ItemData& data) const override { return data.BoosterItemListResponse; }
  void Use(const ItemCellData& row) override;

private:
  void CallItemUseBoosterApi(const std::string& moukoId);
  FIELDS_ON(ItemScrollerBase)
};
