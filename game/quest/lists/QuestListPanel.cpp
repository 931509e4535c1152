/*
 * Joins the chapter list, the stage list and their heading. A tapped chapter is only written to
 * CurrentChapterData; the panel loads nothing itself and shows stages when SetStageList is called.
 * SetQuestKind has to come before SetChapterList, whose entries copy the kind.
 */
#include "game/quest/lists/QuestListPanel.h"

#include "game/quest/lists/QuestChapterHeading.h"
#include "game/quest/lists/QuestChapterListScroller.h"
#include "game/quest/lists/QuestStageListScroller.h"

REGISTER(QuestListPanel);

void QuestListPanel::OnInitialization() {
  SetParentAndRootAndInitializationUis(*this, {_chapterListScroller, _stageListScroller});
  _chapterListScroller->OnClickCellViewAsObservable().Subscribe(
      *this, [this](const engine::Ref<QuestChapterCellView>& cell) {
        Data().CurrentChapterData.Set(cell->CellData->Chapter);
      });
}

void QuestListPanel::OnShow() { ShowUis({_stageListScroller, _chapterListScroller}); }

void QuestListPanel::SetQuestKind(CorvaneServer::QuestKind kind) {
  _chapterListScroller->SetQuestKind(kind);
  _stageListScroller->SetQuestKind(kind);
}

void QuestListPanel::SetChapterList(const std::vector<QuestChapterRecord>& chapters) {
  _chapterListScroller->SetChapterList(chapters);
}

// Moves the mark and the scroll position only; the current chapter is left as it is.
void QuestListPanel::SelectChapter(const std::string& chapterId) { _chapterListScroller->SelectChapter(chapterId); }

void QuestListPanel::SetStageList(const std::vector<QuestStageRecord>& stages) {
  // The heading's chapter comes from the shared data, so CurrentChapterData must already hold the
  // chapter that these stages belong to.
  _heading->SetData(Data().CurrentChapterData.Value(), stages);
  _stageListScroller->SetStageData(stages);
}
