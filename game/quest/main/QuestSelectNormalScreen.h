#pragma once
#include "game/quest/lists/QuestStageListScreenBase.h"

// The main story.
class QuestSelectNormalScreen : public QuestStageListScreenBase {
public:
  void OnInitialization() override;

private:
  // The one that the server assigns, else the one asked for if it is released, else the last released.
  QuestChapterRecord ChooseChapter(const ChapterListRecord& list, const std::string& chapterId) const override;

  FIELDS_ON(QuestStageListScreenBase)
};
