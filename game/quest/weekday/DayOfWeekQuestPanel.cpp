/*
 * Extends a quest list panel with a button that opens the weekly schedule popup, and with a label
 * and an image that take the name and colour of a given day.
 */
#include "game/quest/weekday/DayOfWeekQuestPanel.h"

#include "engine/text/TextGraphic.h"
#include "engine/ui/Image.h"
#include "game/core/define/DisplayName.h"
#include "game/framework/Common.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/quest/weekday/QuestWeeklySchedulePopup.h"
#include "game/widgets/button/SimpleButton.h"

REGISTER(DayOfWeekQuestPanel);

void DayOfWeekQuestPanel::OnInitialization() {
  QuestListPanel::OnInitialization();
  // The button belongs to this class, so it is initialised here and shown in OnShow, each time
  // after the base has done its own part.
  _infoButton->Initialization();
  _infoButton->OnEnabledClickAsObservable().Subscribe(
      *this, [this] { Common::PopUp().Custom(Popups().QuestWeeklySchedulePopup()).Show(); });
}

void DayOfWeekQuestPanel::OnShow() {
  QuestListPanel::OnShow();
  _infoButton->Show();
}

void DayOfWeekQuestPanel::SetWeekDay(CorvaneServer::QuestSelectorDayOfWeekKind day) {
  _dayOfWeekText->SetText(Define::DisplayName(day));
  _dayOfWeekInfoImage->SetColor(Define::GetColor(day));
}
