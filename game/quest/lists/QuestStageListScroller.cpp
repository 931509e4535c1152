#include "game/quest/lists/QuestStageListScroller.h"

#include <algorithm>

#include "game/quest/lists/QuestStageCellView.h"
#include "game/widgets/list/CorvaneEnhancedScroller.h"

REGISTER(QuestStageListScroller);

QuestStageListScroller& QuestStageListScroller::SetQuestKind(CorvaneServer::QuestKind kind) {
  _questKind = kind;
  return *this;
}

void QuestStageListScroller::SetStageData(const std::vector<QuestStageRecord>& stages) {
  _data = stages;
  Refresh();
  auto next = std::ranges::find_if(_data, IsNextStage);
  if (next != _data.end()) Scroller->JumpToDataIndex(static_cast<int>(next - _data.begin()), 1, 1);
}

void QuestStageListScroller::FillCell(engine::ListCell& cell, int dataIndex) {
  static_cast<QuestStageCellView&>(cell).SetData({_data[dataIndex], _questKind, RootWindow});
}
