/*
 * Adds to the stage list screen the choice of the first chapter and passes on the difficulties
 * that come with a stage list.
 */
#include "game/quest/main/QuestSelectNormalScreen.h"

REGISTER(QuestSelectNormalScreen);

void QuestSelectNormalScreen::OnInitialization() {
  QuestStageListScreenBase::OnInitialization();
  QuestSelectData::Filled(Data().QuestSelectorGetStageListResponse).Subscribe(*this, [this](const auto& list) {
    Data().CurrentSelectableDifficulty.Set(list->SelectableDifficultyKindList);
  });
}

QuestChapterRecord QuestSelectNormalScreen::ChooseChapter(const ChapterListRecord& list,
                                                          const std::string& chapterId) const {
  // Say A and B are released and C is not: asking for A gives A, asking for C gives B. An assigned
  // chapter ends the search before its release is looked at. With none assigned or released the
  // result is an empty record.
  QuestChapterRecord asked, lastReleased;
  for (auto& chapter : list->ChapterList) {
    if (chapter->ChapterId == list->AssignedChapterId) return chapter;
    if (!chapter->HasReleased) continue;
    lastReleased = chapter;
    if (chapter->ChapterId == chapterId) asked = chapter;
  }
  return asked.Has() ? asked : lastReleased;
}
