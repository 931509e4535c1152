/*
 * Shows the help categories as topic rows and writes the chosen id into HelpData, where
 * HelpPopup's subscription turns it into a request for items.
 */
#include "game/services/help/HelpCategoryScroller.h"

#include "game/framework/window/WindowBase.h"
#include "game/services/help/HelpCategoryCellView.h"
#include "game/services/help/HelpData.h"

REGISTER(HelpCategoryScroller);

void HelpCategoryScroller::SetCategoryData(const CorvaneServer::HelpGetCategoryListResponse& list) {
  // Reading the wanted id also clears it, so a category named by a code is chosen once and not
  // again when the list is next loaded.
  std::string wantedId = std::exchange(RootWindow->GetData<HelpData>()->TransitionCategoryId, "");
  _data = list.CategoryList;
  ShowRows(_data, [&](auto& category) { return category->CategoryId == wantedId; });
}

void HelpCategoryScroller::FillTopic(TopicCellView& cell, int dataIndex) {
  dynamic_cast<HelpCategoryCellView&>(cell).SetData(*_data[dataIndex]);
}

void HelpCategoryScroller::OnChosen(int dataIndex) {
  RootWindow->GetData<HelpData>()->SelectedCategoryId.Set(_data[dataIndex]->CategoryId);
}
