#pragma once
#include "game/quest/lists/QuestStageListScreenBase.h"

// The dungeons that open on certain days. Its panel is a DayOfWeekQuestPanel.
class QuestSelectDayOfWeekScreen : public QuestStageListScreenBase {
public:
  void SetTransitionParams(const ITransitionParams& params) override;

private:
  void ShowChapters(const ChapterListRecord& list) override;

  FIELDS_ON(QuestStageListScreenBase)
};
