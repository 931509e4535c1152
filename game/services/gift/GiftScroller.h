#pragma once
#include "game/net/records/fwd.h"
#include "game/widgets/list/RowScroller.h"

// Gifts in rows of GiftCellView, waiting or received.
class GiftScroller : public RowScroller {
public:
  using Gift = engine::Rec<CorvaneServer::GiftUserGiftResponse>;

  int GetNumberOfCells(engine::ListView&) override { return static_cast<int>(_dataList.size()); }

  // The list stays at its place. With a full box the buttons look disabled, but are still heard.
  void SetGifts(const std::vector<Gift>& dataList, bool isBoxFull);
  bool IsBoxFull() const { return _isBoxFull; }
  engine::Stream<Gift> OnClickReceiveButtonObservable() const { return _onClickReceiveButton; }

private:
  void FillCell(engine::ListCell& cell, int dataIndex) override;

  std::vector<Gift> _dataList;
  bool _isBoxFull = false;
  engine::Subject<Gift> _onClickReceiveButton;
  FIELDS_ON(RowScroller)
};
