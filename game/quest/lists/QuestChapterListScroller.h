#pragma once
#include "game/quest/lists/QuestChapterCellView.h"
#include "game/widgets/list/RowScroller.h"

// Keeps one chapter marked, and tells taps on those that are open or marked.
class QuestChapterListScroller : public RowScroller {
public:
  void OnInitialization() override;
  QuestChapterListScroller& SetQuestKind(CorvaneServer::QuestKind kind);
  void SetChapterList(const std::vector<QuestChapterRecord>& chapters);
  // Marks it, and scrolls to it as soon as no popup distracts.
  void SelectChapter(const std::string& chapterId);
  engine::Stream<engine::Ref<QuestChapterCellView>> OnClickCellViewAsObservable() const {
    return _onClickCellViewSubject;
  }

  int GetNumberOfCells(engine::ListView&) override { return static_cast<int>(_data.size()); }

private:
  void FillCell(engine::ListCell& cell, int dataIndex) override;
  void Mark(const std::string& chapterId);

  engine::Ref<ToggleButtonGroup> _toggleButtonGroup;
  engine::Subject<engine::Ref<QuestChapterCellView>> _onClickCellViewSubject;
  CorvaneServer::QuestKind _questKind = CorvaneServer::QuestKind::Main;
  std::vector<std::shared_ptr<QuestChapterCellData>> _data;
  engine::SubscriptionSlot _selectJumpDisposable;
  FIELDS_ON(RowScroller, _toggleButtonGroup)
};
