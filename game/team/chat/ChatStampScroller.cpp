/*
 * Turns a stamp category into grid rows and reports which stamp was clicked. SetData copies the
 * needed fields into a flat list and reloads the list view. FillRow then deals out that list from
 * a starting index, one stamp to a place.
 */
#include "game/team/chat/ChatStampScroller.h"

#include "game/net/records/Chat.h"
#include "game/team/chat/ChatStampRowCellView.h"
#include "game/widgets/button/SimpleButton.h"
#include "game/widgets/list/CorvaneEnhancedScroller.h"
#include "game/widgets/picture/ImageLoader.h"

REGISTER(ChatStampScroller);
REGISTER(ChatStampRowCellView);
REGISTER(ChatStampCellView);

void ChatStampScroller::SetData(const CorvaneServer::ChatStampCategoryListResponse& category) {
  _stampDataList.clear();
  for (const auto& stamp : category.StampList)
    _stampDataList.push_back({stamp->StampMoukoId, stamp->StampMoukoKind, stamp->StampAssetName});
  Scroller->ReloadData();
}

void ChatStampScroller::FillRow(engine::ListCell& row, int startingIndex) {
  int index = startingIndex;
  for (const auto& cell : dynamic_cast<ChatStampRowCellView&>(row).ChatStampCellViews) {
    // The last row may be short: with 7 stamps and 4 places in a row, the row starting at 4 shows
    // stamps 4 to 6 and hides its last place.
    cell->SceneObject()->SetActive(index < EntryCount());
    if (index >= EntryCount()) continue;
    const ChatStampScrollerData& stamp = _stampDataList[index++];
    cell->StampButton->Initialization();
    cell->StampButton->Show();
    cell->StampImage->SetAnimation(false).Load(stamp.StampAssetName);
    // The stamp is copied into the handler, so a click still has its data after SetData has
    // cleared the list.
    cell->StampDisposable.Subscribe(cell->StampButton->OnClickAsObservable(), *this,
                                    [this, stamp] { _onClickStamp.Next(stamp); });
  }
}
