#pragma once
#include "game/quest/lists/QuestListPanel.h"
#include "game/widgets/fwd.h"

// The lists of the weekday dungeons, with today's name and the way to the week's schedule.
class DayOfWeekQuestPanel : public QuestListPanel {
public:
  void OnInitialization() override;
  void OnShow() override;
  void SetWeekDay(CorvaneServer::QuestSelectorDayOfWeekKind day);

private:
  engine::Ref<SimpleButton> _infoButton;
  engine::Ref<engine::Image> _dayOfWeekInfoImage;
  engine::Ref<engine::TextGraphic> _dayOfWeekText;
  FIELDS_ON(QuestListPanel, _infoButton, _dayOfWeekInfoImage, _dayOfWeekText)
};
