#pragma once
#include "game/card/filter/IFilterableScroller.h"
#include "game/card/grid/GridScrollerBase.h"
#include "game/rune/grid/RuneListCellData.h"

class RuneColumnCell;

// The runes of its window behind a chain of filters. A tap selects one; in the exchange window it also picks it or lets
// it go. What a filter hides is neither selected nor picked any more.
class RuneGridScroller : public GridScrollerBase, public IFilterableScroller<RuneRecord> {
public:
  std::vector<RuneListCellData> RuneThumbnailDataList;  // as shown
  // The picks may have changed. Who counts them sets the exchange's limit before this returns.
  engine::Subject<> OnSelectRuneChangedSubject;

  void OnInitialization() override;
  void Refresh() override { ApplyAllFilter(); }
  // From the window's list, and back to the top.
  void ApplyAllFilter() override;

  void CellViewSelected(int dataIndex);
  // Picks those of N and R, as far as the limit allows.
  void SelectUnderRareCellView();
  // In the order of the grid.
  RuneRecords GetMultipleSelectedRuneList() const;

protected:
  // What enters the chain.
  virtual RuneRecords LoadData() const;

private:
  int EntryCount() const override { return static_cast<int>(RuneThumbnailDataList.size()); }
  void FillRow(engine::ListCell& row, int startingIndex) override;
  void Adopt(const engine::Ref<RuneColumnCell>& cell);
  // The rows in view are filled again where they are, so that a fling goes on.
  void Select(const RuneListCellData& selected);
  bool CanPick(const RuneListCellData& entry) const;

  engine::Ref<IRuneListData> _runeListData;
  engine::Ref<RuneExchangeData> _runeExchangeData;  // none outside of the exchange window
  FIELDS_ON(GridScrollerBase)
};
