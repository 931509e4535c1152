/*
 * Declares a list that owns its copy of the dungeons, hands rows to cells on demand and offers the
 * player's choice as a stream.
 */
#pragma once
#include "game/quest/QuestPart.h"
#include "game/quest/weekday/QuestScheduleCell.h"
#include "game/widgets/list/RowScroller.h"

// The week's dungeons, of which one is chosen: at first the first.
class QuestScheduleScroller : public QuestPart<RowScroller> {
public:
  void OnInitialization() override;
  void SetScheduleData(const std::vector<WeekdayDungeonRecord>& dungeons);
  // Carries changes of choice made by tapping; loading new data sends nothing.
  engine::Stream<WeekdayDungeonRecord> OnSelectStageSubject() const { return _onSelectStageSubject; }

  int GetNumberOfCells(engine::ListView&) override { return static_cast<int>(_data.size()); }

private:
  void FillCell(engine::ListCell& cell, int dataIndex) override;

  engine::Ref<ToggleButtonGroup> _toggleGroup;
  std::vector<WeekdayDungeonRecord> _data;
  engine::Subject<WeekdayDungeonRecord> _onSelectStageSubject;
  // Indexes _data, not the visible cells, so the selection survives scrolling.
  int _currentDataIndex = 0;
  FIELDS_ON(RowScroller, _toggleGroup)
};
