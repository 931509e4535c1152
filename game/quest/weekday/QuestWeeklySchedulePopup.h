#pragma once
#include "game/framework/popup/PopUp.h"
#include "game/quest/weekday/QuestScheduleCell.h"

class DayOfWeekDropInfoPanel;
class QuestScheduleScroller;

// When each weekday dungeon opens, and what the chosen one drops.
class QuestWeeklySchedulePopup : public PopUp {
public:
  void OnInitialization() override;
  void OnShow() override;
  QuestWeeklySchedulePopup& SetData(const std::vector<WeekdayDungeonRecord>& dungeons);

private:
  engine::Ref<QuestScheduleScroller> _scroller;
  engine::Ref<DayOfWeekDropInfoPanel> _dropInfoPanel;
  FIELDS_ON(PopUp, _scroller, _dropInfoPanel)
};
