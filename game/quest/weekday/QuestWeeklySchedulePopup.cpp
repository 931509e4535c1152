/*
 * Joins a list of dungeons to a panel of drops: choosing a dungeon in the scroller passes its
 * reward list on to the panel. SetData fills both sides with the first dungeon as the choice.
 */
#include "game/quest/weekday/QuestWeeklySchedulePopup.h"

#include "game/quest/weekday/DayOfWeekDropInfoPanel.h"
#include "game/quest/weekday/QuestScheduleScroller.h"

REGISTER(QuestWeeklySchedulePopup);

void QuestWeeklySchedulePopup::OnInitialization() {
  SetParentAndRootAndInitializationUis(*this, {_scroller, _dropInfoPanel});
  _scroller->OnSelectStageSubject().Subscribe(
      *this, [this](const WeekdayDungeonRecord& dungeon) { _dropInfoPanel->SetRewardList(dungeon->StageRewardList); });
}

void QuestWeeklySchedulePopup::OnShow() { ShowUis({_scroller, _dropInfoPanel}); }

QuestWeeklySchedulePopup& QuestWeeklySchedulePopup::SetData(const std::vector<WeekdayDungeonRecord>& dungeons) {
  _scroller->SetScheduleData(dungeons);
  WeekdayDungeonRecord first = dungeons.empty() ? WeekdayDungeonRecord() : dungeons.front();
  // The scroller sends nothing when its data is set, so the first dungeon's drops are filled in
  // here.
  _dropInfoPanel->SetRewardList(first->StageRewardList);
  return *this;
}
