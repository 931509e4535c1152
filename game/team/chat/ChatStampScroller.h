/*
 * Supplies the grid base class with the number of stamps and the filling of a row, and offers
 * clicks as a stream. The base asks; this class only answers from its flat list.
 */
#pragma once
#include "game/card/grid/GridScrollerBase.h"
#include "game/team/chat/ChatStampScrollerData.h"
#include "game/team/chat/fwd.h"

// The stamps of one category as a grid.
class ChatStampScroller : public GridScrollerBase {
public:
  void SetData(const CorvaneServer::ChatStampCategoryListResponse& category);
  engine::Stream<ChatStampScrollerData> OnClickStampAsObservable() const { return _onClickStamp; }

protected:
  int EntryCount() const override { return static_cast<int>(_stampDataList.size()); }
  void FillRow(engine::ListCell& row, int startingIndex) override;

private:
  std::vector<ChatStampScrollerData> _stampDataList;
  // Outlives the single cells, so a listener subscribes once however often the rows are refilled.
  engine::Subject<ChatStampScrollerData> _onClickStamp;
  FIELDS_ON(GridScrollerBase)
};
