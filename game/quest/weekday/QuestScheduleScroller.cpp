/*
 * Feeds dungeons to the list's cells and keeps track of the chosen one. A tap moves
 * _currentDataIndex and sends the dungeon to subscribers if it was not chosen already.
 */
#include "game/quest/weekday/QuestScheduleScroller.h"

#include "game/widgets/button/ToggleButton.h"
#include "game/widgets/button/ToggleButtonGroup.h"

REGISTER(QuestScheduleScroller);

void QuestScheduleScroller::OnInitialization() { _toggleGroup->Initialization(); }

void QuestScheduleScroller::SetScheduleData(const std::vector<WeekdayDungeonRecord>& dungeons) {
  _data = dungeons;
  // Set back before Refresh, so the first row is drawn as selected. Nothing is sent for it; the
  // caller shows the first dungeon's details itself.
  _currentDataIndex = 0;
  Refresh();
}

void QuestScheduleScroller::FillCell(engine::ListCell& cell, int dataIndex) {
  auto& view = static_cast<QuestScheduleCell&>(cell);
  QuestScheduleCellData data{.Schedule = _data[dataIndex], .IsSelected = dataIndex == _currentDataIndex};
  if (auto& chapters = Data().QuestSelectorGetChapterListResponse.Value(); chapters.Has()) {
    data.Today = chapters->DayOfWeekKind;
  }
  view.SetData(data);
  view.Toggle->SetGroup(_toggleGroup);
  view.OnClickDisposable.Subscribe(view.Toggle->OnClickAsObservable(), *this, [this, dataIndex] {
    // With row 0 chosen, a tap on row 2 gets 0 back and sends row 2; a second tap gets 2 back and
    // sends nothing.
    if (std::exchange(_currentDataIndex, dataIndex) != dataIndex) _onSelectStageSubject.Next(_data[dataIndex]);
  });
}
