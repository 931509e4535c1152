/*
 * Declares the grid that shows keywords, marks the selected one and reports taps. Whoever owns it
 * calls SetData for each new order and listens to the stream.
 */
#pragma once
#include "game/card/grid/GridScrollerBase.h"
#include "game/team/profile/fwd.h"

// Keywords in rows of three.
class AkaKeywordScroller : public GridScrollerBase {
public:
  void SetData(KeywordRecords keywords, const std::string& selectedKeywordId);
  engine::Stream<KeywordRecord> OnClickKeywordAsObservable() const { return _onClickKeywordSubject; }

protected:
  // Counts keywords, not rows.
  int EntryCount() const override { return static_cast<int>(_dataList.size()); }
  void FillRow(engine::ListCell& row, int startingIndex) override;

private:
  KeywordRecords _dataList;
  // The keyword with this id is drawn as selected; it is set together with the list.
  std::string _selectedKeywordId;
  engine::Subject<KeywordRecord> _onClickKeywordSubject;
  FIELDS_ON(GridScrollerBase)
};
