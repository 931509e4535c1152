#pragma once
#include "game/framework/component/SimplePanel.h"
#include "game/quest/QuestPart.h"

class QuestChapterHeading;
class QuestChapterListScroller;
class QuestStageListScroller;

// The two lists. A tapped chapter becomes the current one.
class QuestListPanel : public QuestPart<SimplePanel> {
public:
  // A subclass calls these first.
  void OnInitialization() override;
  void OnShow() override;

  void SetQuestKind(CorvaneServer::QuestKind kind);
  void SetChapterList(const std::vector<QuestChapterRecord>& chapters);
  void SelectChapter(const std::string& chapterId);
  // Of the current chapter.
  void SetStageList(const std::vector<QuestStageRecord>& stages);

private:
  engine::Ref<QuestChapterListScroller> _chapterListScroller;
  engine::Ref<QuestStageListScroller> _stageListScroller;
  engine::Ref<QuestChapterHeading> _heading;
  FIELDS_ON(SimplePanel, _chapterListScroller, _stageListScroller, _heading)
};
