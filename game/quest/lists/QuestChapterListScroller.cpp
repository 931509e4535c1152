/*
 * Lists chapters, keeps the mark among them and passes taps on. SetQuestKind has to come before
 * SetChapterList, which copies the kind into each entry. The mark lives in the entries, not in the
 * cells: Mark changes it there and refreshes the active cells, and a cell filled later reads it
 * from its entry.
 */
#include "game/quest/lists/QuestChapterListScroller.h"

#include <algorithm>

#include "engine/stream/Sources.h"
#include "game/data/DataManager.h"
#include "game/framework/Common.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/net/records/Quests.h"
#include "game/widgets/button/ToggleButton.h"
#include "game/widgets/button/ToggleButtonGroup.h"
#include "game/widgets/list/CorvaneEnhancedScroller.h"

REGISTER(QuestChapterListScroller);

void QuestChapterListScroller::OnInitialization() { _toggleButtonGroup->Initialization(); }

QuestChapterListScroller& QuestChapterListScroller::SetQuestKind(CorvaneServer::QuestKind kind) {
  _questKind = kind;
  return *this;
}

void QuestChapterListScroller::SetChapterList(const std::vector<QuestChapterRecord>& chapters) {
  _data.clear();
  for (auto& chapter : chapters) {
    // The size before the push is the index: 0 for the first chapter, 1 for the second.
    QuestChapterCellData data{.DataIndex = static_cast<int>(_data.size()), .QuestKind = _questKind, .Chapter = chapter};
    _data.push_back(std::make_shared<QuestChapterCellData>(data));
  }
  Scroller->ReloadDataWithNoResize();
}

void QuestChapterListScroller::Mark(const std::string& chapterId) {
  // Every entry is assigned, so the former mark goes in the same pass; an unknown id leaves none
  // marked.
  for (auto& data : _data) data->IsSelected = data->Chapter->ChapterId == chapterId;
  Scroller->RefreshActiveCellViews();
}

void QuestChapterListScroller::SelectChapter(const std::string& chapterId) {
  constexpr float jumpTime = 0.5f;  // seconds
  Mark(chapterId);
  auto marked = std::ranges::find_if(_data, [](const auto& data) { return data->IsSelected; });
  // An id that is not in the list starts no jump.
  if (marked == _data.end()) return;
  auto index = static_cast<int>(marked - _data.begin());
  auto isCalm = [] { return !Common::PopUp().IsOpen() && Common::Data().UnLockMessageCount() <= 0; };
  // Checks each frame until no popup is open and no unlock message is left, then scrolls once. The
  // index is taken now, so it refers to the list as it is at this call.
  _selectJumpDisposable.Subscribe(engine::EveryFrame().Where(isCalm).First(), *this, [this, index] {
    Scroller->JumpToDataIndex(index, 0, 0, true, engine::ListTween::EaseInOutQuad, jumpTime);
  });
}

void QuestChapterListScroller::FillCell(engine::ListCell& cell, int dataIndex) {
  engine::Ref<QuestChapterCellView> view = static_cast<QuestChapterCellView&>(cell);
  view->SetData(_data[dataIndex]);
  view->ChapterSelectButton->SetGroup(_toggleButtonGroup);
  view->OnClickDisposable.Subscribe(view->ChapterSelectButton->OnClickAsObservable(), *this, [this, view] {
    // Only a closed chapter without the mark is dropped here; a closed one that is marked has the
    // state SelectedDisabled and passes.
    if (view->ChapterSelectButton->State() == ToggleButtonState::DefaultDisabled) return;
    // The mark is set before listeners hear of the tap, and the chapter is read from the cell as
    // it is filled at that moment.
    Mark(view->CellData->Chapter->ChapterId);
    _onClickCellViewSubject.Next(view);
  });
}
