/*
 * Adds the week's schedule and today's day to the common stage list screen. Each time it is
 * entered it requests the schedule, and the answer goes straight into the popup, ahead of its
 * being opened.
 */
#include "game/quest/weekday/QuestSelectDayOfWeekScreen.h"

#include "game/quest/weekday/DayOfWeekQuestPanel.h"
#include "game/quest/weekday/QuestWeeklySchedulePopup.h"

REGISTER(QuestSelectDayOfWeekScreen);

void QuestSelectDayOfWeekScreen::SetTransitionParams(const ITransitionParams& params) {
  QuestStageListScreenBase::SetTransitionParams(params);
  QuestSelectData::Filled(Data().GetWeekdayQuestInformationListResponse).Subscribe(*this, [this](const auto& week) {
    Popups().QuestWeeklySchedulePopup()->SetData(week->WeekDayQuestInformationList);
  });
  Controller().GetWeekdayQuestInformation();
}

void QuestSelectDayOfWeekScreen::ShowChapters(const ChapterListRecord& list) {
  // The cast relies on the panel being a DayOfWeekQuestPanel; the rest of the list is left to the
  // base.
  engine::As<DayOfWeekQuestPanel>(_questPanel)->SetWeekDay(list->DayOfWeekKind);
  QuestStageListScreenBase::ShowChapters(list);
}
