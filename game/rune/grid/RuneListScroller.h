#pragma once
#include "game/card/filter/IFilterableScroller.h"
#include "game/rune/fwd.h"
#include "game/widgets/list/RowScroller.h"

// The runes of its window, a row with a button for each. No screen has it yet.
class RuneListScroller : public RowScroller, public IFilterableScroller<RuneRecord> {
public:
  void OnShow() override { LoadData(); }
  int GetNumberOfCells(engine::ListView&) override { return static_cast<int>(_runes.size()); }

  // Without the filters.
  void LoadData();
  void ApplyAllFilter() override;
  RuneListScroller& SetCellButtonText(const std::string& text);
  engine::Stream<RuneRecord> OnClickExecuteButtonAsObservable() const { return _onClickExecuteButton; }

private:
  void FillCell(engine::ListCell& cell, int dataIndex) override;

  engine::Ref<engine::SceneObject> _noRuneNotice;
  std::string _listButtonText;
  RuneRecords _runes;
  engine::Subject<RuneRecord> _onClickExecuteButton;
  FIELDS_ON(RowScroller, _noRuneNotice, _listButtonText)
};
