/*
 * Keeps the articles behind the rows and turns a row index into an article, both to fill a cell
 * and to request the chosen one's text.
 */
#include "game/services/news/InformationScroller.h"

#include "game/framework/window/WindowBase.h"
#include "game/services/news/InformationCellView.h"
#include "game/services/news/InformationController.h"
#include "game/services/news/InformationData.h"

REGISTER(InformationScroller);

void InformationScroller::SetInformationData(const std::vector<engine::Rec<CorvaneServer::InformationResponse>>& list) {
  int wantedId = RootWindow->GetData<InformationData>()->TransitionInformationId;
  // Stored before ShowRows, because FillTopic and OnChosen index into _data.
  _data = list;
  // An id that no article has, such as 0, matches no row, and the first article is opened.
  ShowRows(_data, [=](auto& information) { return information->Id == wantedId; });
}

void InformationScroller::FillTopic(TopicCellView& cell, int dataIndex) {
  dynamic_cast<InformationCellView&>(cell).SetData(*_data[dataIndex]);
}

void InformationScroller::OnChosen(int dataIndex) {
  RootWindow->GetController<InformationController>()->GetInformationDescriptionById(_data[dataIndex]->Id);
}
