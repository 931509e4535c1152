/*
 * Defines a schedule cell and the bundle of data that fills it. The scroller builds a fresh
 * QuestScheduleCellData for each fill, and the cell itself keeps no dungeon, so selection and
 * today's day have to be passed in each time.
 */
#pragma once
#include "engine/ui/ListView.h"
#include "game/net/records/Quests.h"
#include "game/widgets/fwd.h"

using WeekdayDungeonRecord = engine::Rec<CorvaneServer::QuestSelectorWeekdayQuestInformationResponse>;

struct QuestScheduleCellData {
  WeekdayDungeonRecord Schedule;
  // Empty as long as no chapter list has told which day it is.
  std::optional<CorvaneServer::QuestSelectorDayOfWeekKind> Today;
  bool IsSelected = false;
};

// A dungeon and the days on which it opens.
class QuestScheduleCell : public engine::ListCell {
public:
  // Pairs a weekday with the two objects that show it, so SetData goes by the stored day and not
  // by the icon's position.
  struct WeekdayIconHolder {
    CorvaneServer::QuestSelectorDayOfWeekKind DayOfWeek{};
    engine::Ref<engine::Image> Bg;
    engine::Ref<engine::SceneObject> GrayMask;
    FIELDS(DayOfWeek, Bg, GrayMask)
  };

  engine::Ref<ToggleButton> Toggle;
  // Kept on the cell because the scroller subscribes at every fill, with that row's index in the
  // handler.
  engine::SubscriptionSlot OnClickDisposable;

  void SetData(const QuestScheduleCellData& data);

private:
  engine::Ref<engine::TextGraphic> _dungeonNameText;
  engine::Ref<ImageLoader> _enemyThumbnail;
  std::vector<WeekdayIconHolder> _dayOfWeekIcons;
  engine::Ref<engine::SceneObject> _todayIndicator;
  FIELDS_ON(ListCell, Toggle, _dungeonNameText, _enemyThumbnail, _dayOfWeekIcons, _todayIndicator)
};
