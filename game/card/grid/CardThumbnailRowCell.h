#pragma once
#include "engine/ui/ListView.h"
#include "game/card/fwd.h"

class CardThumbnailRowCell : public engine::ListCell {
public:
  std::vector<engine::Ref<CardThumbnailColumnCellBase>> ColumnCells;  // from the left

  // Cells beyond that count or the end of the list hide.
  void SetData(const CardCellDataList& list, int startingIndex, int count);
  void RefreshCellView() override;

  FIELDS_ON(ListCell, ColumnCells)
};
