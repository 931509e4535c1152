#pragma once
#include "game/framework/transition/TransitionScreenBase.h"
#include "game/quest/QuestPart.h"
#include "game/quest/QuestSelectWindow.h"

// The screen of one kind of quest: it asks for the chapters, opens one, and loads each chapter that becomes current.
class QuestChapterScreenBase : public QuestPart<TransitionScreenBase, QuestSelectWindow> {
public:
  using ChapterListRecord = engine::Rec<CorvaneServer::QuestSelectorGetChapterListResponse>;

  // A subclass calls these first.
  void OnInitialization() override { InitializeData(); }
  void OnShow() override { QuestSelectWindow::ShowEdge(_title); }
  void SetTransitionParams(const ITransitionParams& params) override;

  // Forgets the answers of the last visit, which would come first.
  void InitializeData();
  // Without a chapter it says that there is nothing to play, and returns.
  void SelectChapter(const QuestChapterRecord& chapter);

protected:
  // By default the one with that id, else the first; released or not.
  virtual QuestChapterRecord ChooseChapter(const ChapterListRecord& list, const std::string& chapterId) const;
  virtual void ShowChapters(const ChapterListRecord&) {}
  virtual void MarkChapter(const QuestChapterRecord&) {}
  virtual void LoadChapter(const QuestChapterRecord& chapter) = 0;

  // For a failed call: the player has read why, and must not be left behind the cover.
  void Uncover() { SetIsReady(true); }

  CorvaneServer::QuestKind _questKind{};

private:
  std::string _title;
  FIELDS_ON(TransitionScreenBase, _questKind, _title)
};
