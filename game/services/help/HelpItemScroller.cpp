/*
 * Shows the items of the chosen help category as titled rows and writes the chosen id into
 * HelpData, on which HelpPopup shows the page.
 */
#include "game/services/help/HelpItemScroller.h"

#include "game/framework/window/WindowBase.h"
#include "game/services/help/HelpData.h"
#include "game/services/topic/TopicCellView.h"

REGISTER(HelpItemScroller);

void HelpItemScroller::SetHelpData(const CorvaneServer::HelpGetItemListResponse& list) {
  std::string wantedId = std::exchange(RootWindow->GetData<HelpData>()->TransitionItemId, "");
  _data = list.ItemList;
  ShowRows(_data, [&](auto& item) { return item->ItemId == wantedId; });
}

void HelpItemScroller::FillTopic(TopicCellView& cell, int dataIndex) { cell.SetTitle(_data[dataIndex]->Name); }

void HelpItemScroller::OnChosen(int dataIndex) {
  // Forced, so that subscribers hear of it even if the id is unchanged: a tap on the chosen row
  // shows its page from the top again.
  RootWindow->GetData<HelpData>()->SelectedItemId.SetForced(_data[dataIndex]->ItemId);
}
