/*
 * A row list of quest stages that tells the list view their number and fills a cell when asked.
 */
#pragma once
#include "game/quest/fwd.h"
#include "game/widgets/list/RowScroller.h"

// Its cells are QuestStageCellViews.
class QuestStageListScroller : public RowScroller {
public:
  // Set it before SetStageData: cells take the kind when they are filled, and this call refreshes
  // nothing.
  QuestStageListScroller& SetQuestKind(CorvaneServer::QuestKind kind);
  void SetStageData(const std::vector<QuestStageRecord>& stages);

  int GetNumberOfCells(engine::ListView&) override { return static_cast<int>(_data.size()); }

private:
  void FillCell(engine::ListCell& cell, int dataIndex) override;

  // Source of both the count and the cells, so a change needs a Refresh.
  std::vector<QuestStageRecord> _data;
  CorvaneServer::QuestKind _questKind = CorvaneServer::QuestKind::Main;
  FIELDS_ON(RowScroller)
};
