#pragma once
#include <vector>

// For the few cells that a layout holds: each takes the entry at its place, and those without one are hidden. No
// entries at all change nothing.
template <class Cell, class Entry>
void FillFixedCells(const std::vector<Cell>& cells, const std::vector<Entry>& entries) {
  if (entries.empty()) return;
  for (size_t i = 0; i < cells.size(); i++) {
    cells[i]->SceneObject()->SetActive(i < entries.size());
    if (i < entries.size()) cells[i]->SetData(*entries[i]);
  }
}
