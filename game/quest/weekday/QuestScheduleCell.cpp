/*
 * Draws one dungeon of the schedule from a data struct: its name, enemy picture, selection, and
 * the weekdays on which it opens. The same opening test decides both the grey masks and the mark
 * for today.
 */
#include "game/quest/weekday/QuestScheduleCell.h"

#include <algorithm>

#include "engine/text/TextGraphic.h"
#include "engine/ui/Image.h"
#include "game/core/define/DisplayName.h"
#include "game/widgets/button/ToggleButton.h"
#include "game/widgets/picture/ImageLoader.h"

REGISTER(QuestScheduleCell);

void QuestScheduleCell::SetData(const QuestScheduleCellData& data) {
  auto opensOn = [&](CorvaneServer::QuestSelectorDayOfWeekKind day) {
    return std::ranges::any_of(data.Schedule->ReleaseWeekOfDayList,
                               [day](auto& open) { return open->DayOfWeekKind == day; });
  };
  Toggle->Initialization();
  Toggle->SetState(data.IsSelected ? ToggleButtonState::Selected : ToggleButtonState::Default);
  _dungeonNameText->SetText(data.Schedule->Name);
  for (auto& icon : _dayOfWeekIcons) {
    icon.Bg->SetColor(Define::GetColor(icon.DayOfWeek));
    // A dungeon that opens on Monday and Thursday leaves those two icons clear and masks the
    // others.
    icon.GrayMask->SetActive(!opensOn(icon.DayOfWeek));
  }
  // Without a known day the mark stays off, and opensOn is not asked.
  _todayIndicator->SetActive(data.Today && opensOn(*data.Today));
  _enemyThumbnail->Load(data.Schedule->BossIcon->ThubmnailAssetName);
}
