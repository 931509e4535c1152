/*
 * A list row that holds references to the rune cells standing side by side in it.
 */
#pragma once
#include "engine/ui/ListView.h"

class RuneColumnCell;

class RuneRowCell : public engine::ListCell {
public:
  std::vector<engine::Ref<RuneColumnCell>> ColumnCells;  // from the left

  FIELDS_ON(ListCell, ColumnCells)
};
