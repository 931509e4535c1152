#pragma once
#include "game/quest/fwd.h"
#include "game/widgets/list/RowScroller.h"

// Its cells are QuestStageCellViews.
class QuestStageListScroller : public RowScroller {
public:
  QuestStageListScroller& SetQuestKind(CorvaneServer::QuestKind kind);
  // Scrolls to the stage whose start screen the player has left, else to the first that waits to be cleared, else to
  // the one that she has played last.
  void SetStageData(const std::vector<QuestStageRecord>& stages);

  int GetNumberOfCells(engine::ListView&) override { return static_cast<int>(_data.size()); }

private:
  void FillCell(engine::ListCell& cell, int dataIndex) override;

  std::vector<QuestStageRecord> _data;
  CorvaneServer::QuestKind _questKind = CorvaneServer::QuestKind::Main;
  FIELDS_ON(RowScroller)
};
