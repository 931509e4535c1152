/*
 * Keeps a copy of the gifts and of the box's state, fills rows from them and passes on taps on a
 * row's button as a stream.
 */
#include "game/services/gift/GiftScroller.h"

#include "game/net/records/Items.h"
#include "game/services/gift/GiftCellView.h"
#include "game/widgets/list/CorvaneEnhancedScroller.h"

REGISTER(GiftScroller);

void GiftScroller::SetGifts(const std::vector<Gift>& dataList, bool isBoxFull) {
  _dataList = dataList;
  _isBoxFull = isBoxFull;
  Scroller->ReloadDataWithNoResize();
}

void GiftScroller::FillCell(engine::ListCell& cell, int dataIndex) {
  auto& row = dynamic_cast<GiftCellView&>(cell);
  const Gift& gift = _dataList[dataIndex];
  row.SetData(*gift);
  // The gift is captured by copy, so a tap names the gift the row was drawn with, even if the list
  // has been replaced since.
  row.SetClickButton(!_isBoxFull, {*this, [this, gift] { _onClickReceiveButton.Next(gift); }});
}
