/*
 * Drives a chapter screen through shared quest data. The answer to the request fills the chapter
 * list, a chapter is chosen from it, and setting that one as current leads to LoadChapter.
 * InitializeData has to run before SetTransitionParams subscribes, or old values would be taken
 * for new answers.
 */
#include "game/quest/lists/QuestChapterScreenBase.h"

#include "game/framework/Common.h"
#include "game/framework/popup/InfoPopUp.h"
#include "game/framework/popup/PopUpManager.h"

void QuestChapterScreenBase::InitializeData() {
  Data().QuestSelectorGetChapterListResponse.Set({});
  Data().QuestSelectorGetStageListResponse.Set({});
  Data().CurrentChapterData.Set({});
  Data().GetWeekdayQuestInformationListResponse.Set({});
}

void QuestChapterScreenBase::SetTransitionParams(const ITransitionParams& params) {
  // Copied, because the list arrives later. The cast throws std::bad_cast for parameters of
  // another type.
  std::string chapterId = dynamic_cast<const QuestSelectTransitionParams&>(params).ChapterId;
  QuestSelectData::Filled(Data().QuestSelectorGetChapterListResponse)
      .Subscribe(*this, [this, chapterId](const ChapterListRecord& list) {
        ShowChapters(list);
        SelectChapter(ChooseChapter(list, chapterId));
      });
  // This follows the shared value, so a chapter set from elsewhere, such as by a tap in
  // QuestListPanel, is loaded the same way.
  QuestSelectData::Filled(Data().CurrentChapterData).Subscribe(*this, [this](const QuestChapterRecord& chapter) {
    LoadChapter(chapter);
  });
  Controller().GetChapterList(_questKind).OnFailed(*this, [this] { Uncover(); });
}

QuestChapterRecord QuestChapterScreenBase::ChooseChapter(const ChapterListRecord& list,
                                                         const std::string& chapterId) const {
  for (auto& chapter : list->ChapterList) {
    if (chapter->ChapterId == chapterId) return chapter;
  }
  // An empty record stands for an empty list, and SelectChapter tests for it.
  return list->ChapterList.empty() ? QuestChapterRecord() : list->ChapterList.front();
}

void QuestChapterScreenBase::SelectChapter(const QuestChapterRecord& chapter) {
  if (!chapter.Has()) {
    // No chapter becomes current on this path, so no load follows and the screen is uncovered
    // here.
    Uncover();
    Common::PopUp().Info("プレイ可能なダンジョンが存在しません。", {*this, [this] { Window().Return(); }}).Show();
    return;
  }
  Data().CurrentChapterData.Set(chapter);
  MarkChapter(chapter);
}
