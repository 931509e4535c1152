#pragma once
#include <functional>
#include <vector>

#include "game/widgets/list/RowScroller.h"

// The source of all the raid's lists. Who wants pages listens to its ends.
class TeamRaidScroller : public RowScroller {
public:
  // Each row is shown by Cell::SetData(row, extras…). What is in view stays there, also when rows come before it.
  template <class Cell, class Row, class... Extras>
  void SetData(const std::vector<engine::Rec<Row>>& rows, Extras... extras) {
    std::vector<const void*> identities;
    for (const auto& row : rows) identities.push_back(&*row);
    SetRows(std::move(identities),
            [=](engine::ListCell& cell, int index) { dynamic_cast<Cell&>(cell).SetData(rows[index], extras...); });
  }
  int GetNumberOfCells(engine::ListView&) override { return static_cast<int>(_rows.size()); }

  // Each arrival at that end, at most one in 0.2 s. The first at the top is left out: a list begins there.
  engine::Stream<> OnTopPullBackObservable() const;
  engine::Stream<> OnBottomPullBackObservable() const;

  // Both wait until the list can be seen, and replace a jump that still waits.
  void SetInitPosition();
  void JumpToSelectCellCenter(int selectCellIndex, engine::Callback done = {});

private:
  using Filler = std::function<void(engine::ListCell&, int)>;

  void SetRows(std::vector<const void*> rows, Filler fill);
  void FillCell(engine::ListCell& cell, int dataIndex) override { _fill(cell, dataIndex); }
  engine::Stream<> WhenLaidOut() const;

  engine::Ref<engine::SceneObject> _emptyTextObject;
  std::vector<const void*> _rows;  // their records, which _fill keeps
  Filler _fill;
  engine::SubscriptionSlot _jump;
  FIELDS_ON(RowScroller, _emptyTextObject)
};
