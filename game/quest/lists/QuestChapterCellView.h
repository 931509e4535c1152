/*
 * Declares the chapter cell and the entry it shares with the list. The list changes the entry and
 * asks for a refresh, and the cell reads the change through the same pointer.
 */
#pragma once
#include "engine/ui/ListView.h"
#include "game/quest/fwd.h"
#include "game/widgets/fwd.h"

struct QuestChapterCellData {
  int DataIndex = 0;
  CorvaneServer::QuestKind QuestKind{};
  QuestChapterRecord Chapter;
  bool IsSelected = false;
};

// A chapter of the main story, or a dungeon, with its boss.
class QuestChapterCellView : public engine::ListCell {
public:
  engine::Ref<ToggleButton> ChapterSelectButton;
  // Null until the first SetData; SetToggleState needs it set.
  std::shared_ptr<QuestChapterCellData> CellData;
  // The list subscribes to the button's taps through this slot each time it fills the cell.
  engine::SubscriptionSlot OnClickDisposable;

  void SetData(const std::shared_ptr<QuestChapterCellData>& data);
  void SetToggleState(bool isSelected);
  void RefreshCellView() override;

private:
  engine::Ref<engine::TextGraphic> _chapterTitleText, _dungeonNameText, _chapterNumberText;
  engine::Ref<ImageLoader> _chapterThumbnail;
  engine::Ref<engine::SceneObject> _chapterContainer, _dungeonContainer;
  FIELDS_ON(ListCell, ChapterSelectButton, _chapterTitleText, _dungeonNameText, _chapterNumberText, _chapterThumbnail,
            _chapterContainer, _dungeonContainer)
};
