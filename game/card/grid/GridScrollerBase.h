#pragma once
#include "engine/ui/ListView.h"
#include "game/card/fwd.h"
#include "game/framework/component/ComponentUiBase.h"

// Entries of any kind in rows of equal length, on a list that keeps only the rows in view.
class GridScrollerBase : public ComponentUiBase, public engine::ListSource {
public:
  engine::Ref<CorvaneEnhancedScroller> Scroller;
  int NumberOfCellsPerRow = 4;     // as many as the row's template has; in a tall window, as have room
  bool CanMultipleSelect = false;  // else the cells' toggles form a group, which sits beside the grid

  void Initialization() override;

  int GetNumberOfCells(engine::ListView& list) override;
  float GetCellViewSize(engine::ListView& list, int dataIndex) override;
  engine::Ref<engine::ListCell> GetCellView(engine::ListView& list, int dataIndex, int cellIndex) override;

protected:
  virtual int EntryCount() const = 0;
  virtual void FillRow(engine::ListCell& row, int startingIndex) = 0;
  // For each cell of a row that is filled.
  void JoinGroup(const engine::Ref<ToggleButton>& toggle);

private:
  // The rows for the window as it is now.
  void FitRows();
  int CellsInTallRow() const;

  engine::Ref<engine::ListCell> _rowTemplate;
  // In a tall window, where the grid may have more room beside it. None: the usual ones.
  engine::Ref<engine::ListCell> _tallRowTemplate;
  int _tallCellsPerRow = 0;  // of the template; those that find no room hide
  int _usualCellsPerRow = 0;
  bool _hasTallRows = false;
  engine::Ref<engine::SceneObject> _emptyObject;  // shown in place of the rows when there are none
  engine::Ref<ToggleButtonGroup> _toggleGroup;
  FIELDS_ON(ComponentUiBase, Scroller, NumberOfCellsPerRow, CanMultipleSelect, _rowTemplate, _tallRowTemplate,
            _tallCellsPerRow, _emptyObject)
};
