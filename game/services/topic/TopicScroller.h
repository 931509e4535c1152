#pragma once
#include <algorithm>

#include "game/widgets/list/RowScroller.h"

class TopicCellView;

// A list of which one row is chosen.
class TopicScroller : public RowScroller {
public:
  void OnInitialization() override;
  int GetNumberOfCells(engine::ListView&) override { return _count; }

protected:
  // Shows new rows. It glides to the first one that is wanted; without one it stands at the top. That row is chosen.
  template <class Row, class F>
  void ShowRows(const std::vector<Row>& rows, F isWanted) {
    _count = static_cast<int>(rows.size());
    JumpTo(static_cast<int>(std::ranges::find_if(rows, isWanted) - rows.begin()));
  }
  virtual void FillTopic(TopicCellView& cell, int dataIndex) = 0;
  // After a tap, also on the chosen row, and when the list has arrived at a row.
  virtual void OnChosen(int dataIndex) = 0;

private:
  void JumpTo(int wantedIndex);
  void FillCell(engine::ListCell& cell, int dataIndex) final;

  engine::Ref<ToggleButtonGroup> _toggleButtonGroup;
  float _jumpTime = 0.4f;  // seconds
  int _count = 0;
  int _selectedIndex = 0;
  FIELDS_ON(RowScroller, _toggleButtonGroup, _jumpTime)
};
