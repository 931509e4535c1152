#pragma once
#include "engine/ui/ListView.h"
#include "game/framework/component/ComponentUiBase.h"
#include "game/widgets/fwd.h"

// The source of the list beside it, whose rows are copies of one template and as high as that:
//   <LetterScroller template="Prefab/widgets/list" _cellTemplate="Prefab/letter_cell"/>
// A subclass says how many rows there are and fills them.
class RowScroller : public ComponentUiBase, public engine::ListSource {
public:
  engine::Ref<CorvaneEnhancedScroller> Scroller;

  void Initialization() override;
  // Fills all rows anew and stands at the first.
  void Refresh() override;

  float GetCellViewSize(engine::ListView& list, int dataIndex) override;
  engine::Ref<engine::ListCell> GetCellView(engine::ListView& list, int dataIndex, int cellIndex) override;

protected:
  virtual engine::Ref<engine::ListCell> CellTemplate() const { return _cellTemplate; }
  // The cell may have shown another row.
  virtual void FillCell(engine::ListCell& cell, int dataIndex) = 0;

private:
  engine::Ref<engine::ListCell> _cellTemplate;
  FIELDS_ON(ComponentUiBase, _cellTemplate)
};
