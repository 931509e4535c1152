#pragma once
#include "game/quest/lists/QuestChapterScreenBase.h"

class BackgroundImageLoader;
class QuestListPanel;

// Chapters on one side, the stages of the current one on the other. Ready with the first stages and its picture.
class QuestStageListScreenBase : public QuestChapterScreenBase {
public:
  void OnInitialization() override;
  void OnShow() override;
  void OnHide() override;

protected:
  void ShowChapters(const ChapterListRecord& list) override;
  void MarkChapter(const QuestChapterRecord& chapter) override;
  void LoadChapter(const QuestChapterRecord& chapter) override;

  engine::Ref<QuestListPanel> _questPanel;

private:
  void ShowStages(const engine::Rec<CorvaneServer::QuestSelectorGetStageListResponse>& list);

  engine::Ref<BackgroundImageLoader> _background;
  engine::SubscriptionSlot _backgroundWait;
  FIELDS_ON(QuestChapterScreenBase, _questPanel, _background)
};
