/*
 * Keeps its own copy of the stages and fills a cell from it by index, adding the quest kind and
 * the root window.
 */
#include "game/quest/lists/QuestStageListScroller.h"

#include "game/quest/lists/QuestStageCellView.h"

REGISTER(QuestStageListScroller);

QuestStageListScroller& QuestStageListScroller::SetQuestKind(CorvaneServer::QuestKind kind) {
  _questKind = kind;
  return *this;
}

void QuestStageListScroller::SetStageData(const std::vector<QuestStageRecord>& stages) {
  _data = stages;
  Refresh();
}

// The index must lie below the count from GetNumberOfCells, as nothing checks it here.
void QuestStageListScroller::FillCell(engine::ListCell& cell, int dataIndex) {
  static_cast<QuestStageCellView&>(cell).SetData({_data[dataIndex], _questKind, RootWindow});
}
