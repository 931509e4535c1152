/*
 * Fills one panel with the chapters and with the stages of the chosen chapter. LoadChapter empties
 * the stage list and sends the request; the answer doesn't return through that call but through
 * the stored response, to which OnInitialization subscribes. ShowStages then fills the panel and
 * loads the background, and the end of that load makes the screen ready.
 */
#include "game/quest/lists/QuestStageListScreenBase.h"

#include "game/quest/lists/QuestListPanel.h"
#include "game/stage/picture/BackgroundImageLoader.h"

void QuestStageListScreenBase::OnInitialization() {
  QuestChapterScreenBase::OnInitialization();
  _questPanel->SetQuestKind(_questKind);
  SetParentAndRootAndInitializationUis(*this, {_questPanel});
  QuestSelectData::Filled(Data().QuestSelectorGetStageListResponse).Subscribe(*this, [this](const auto& list) {
    ShowStages(list);
  });
}

void QuestStageListScreenBase::OnShow() {
  QuestChapterScreenBase::OnShow();
  _questPanel->Show();
}

void QuestStageListScreenBase::OnHide() { _questPanel->Hide(); }

void QuestStageListScreenBase::ShowChapters(const ChapterListRecord& list) {
  _questPanel->SetChapterList(list->ChapterList);
}

void QuestStageListScreenBase::MarkChapter(const QuestChapterRecord& chapter) {
  _questPanel->SelectChapter(chapter->ChapterId);
}

void QuestStageListScreenBase::LoadChapter(const QuestChapterRecord& chapter) {
  // Empties the list before the request, so that the former chapter's stages don't stand under the
  // new one while it runs or after it has failed.
  _questPanel->SetStageList({});
  Controller().GetStageList(_questKind, chapter->ChapterId).OnFailed(*this, [this] {
    Data().CurrentChapterData.Set({});  // a tap on it asks again
    Uncover();
  });
}

void QuestStageListScreenBase::ShowStages(const engine::Rec<CorvaneServer::QuestSelectorGetStageListResponse>& list) {
  _questPanel->SetStageList(list->StageList);
  _backgroundWait.Subscribe(_background->LoadAsObservable(Define::Window::WindowKind::QuestSelect), *this,
                            [this] { SetIsReady(true); });
}
