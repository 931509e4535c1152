#pragma once
#include "game/card/grid/GridScrollerBase.h"

// A grid of card cells, however it comes by them.
class CardCellGridScrollerBase : public GridScrollerBase {
public:
  CardCellDataList CardThumbnailDataList;  // as shown

  // A cell was tapped.
  virtual void CellViewSelected(const engine::Ref<CardThumbnailColumnCellBase>&) {}

  // The picked ones, in the order of the grid.
  CardCellDataList GetSelectedThumbnailList() const;
  std::vector<int> GetSelectedIdList() const;

protected:
  // Null when the grid does not show that card.
  CardCellData FindEntry(int userCardId) const;
  // Makes it the selected one; with null none is.
  void MarkOnly(const CardCellData& selected);

  int EntryCount() const override { return static_cast<int>(CardThumbnailDataList.size()); }
  void FillRow(engine::ListCell& row, int startingIndex) override;

  FIELDS_ON(GridScrollerBase)
};
