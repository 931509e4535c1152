#pragma once
#include <functional>

#include "game/widgets/list/RowScroller.h"

// A list whose owner gives it the rows and says how a cell shows one.
class FilledScroller : public RowScroller {
public:
  // From its start; fill(TCell&, const TRow&) gets a copy of the layout's cell.
  template <class TCell, class TRow, class TFill>
  void SetRows(std::vector<TRow> rows, TFill fill) {
    _rowCount = static_cast<int>(rows.size());
    _fill = [rows = std::move(rows), fill](engine::ListCell& cell, int index) {
      fill(dynamic_cast<TCell&>(cell), rows[index]);
    };
    Refresh();
  }
  // For cells that need nothing but their SetData.
  template <class TCell, class TRow>
  void SetRows(std::vector<TRow> rows) {
    SetRows<TCell>(std::move(rows), [](TCell& cell, const TRow& row) { cell.SetData(row); });
  }

  void Refresh() override;
  int GetNumberOfCells(engine::ListView&) override { return _rowCount; }

private:
  void FillCell(engine::ListCell& cell, int dataIndex) override { _fill(cell, dataIndex); }

  engine::Ref<engine::SceneObject> _emptyObject;  // may be missing
  int _rowCount = 0;
  std::function<void(engine::ListCell&, int)> _fill;

  FIELDS_ON(RowScroller, _emptyObject)
};
