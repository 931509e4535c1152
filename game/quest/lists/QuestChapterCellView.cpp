/*
 * Draws a chapter in a list cell and keeps its toggle in step with the data it shares with the
 * list. SetData draws everything, while RefreshCellView redraws only the toggle, from the
 * IsSelected that the list may have changed since.
 */
#include "game/quest/lists/QuestChapterCellView.h"

#include "engine/text/TextGraphic.h"
#include "game/net/records/Quests.h"
#include "game/widgets/button/ToggleButton.h"
#include "game/widgets/picture/ImageLoader.h"

REGISTER(QuestChapterCellView);

void QuestChapterCellView::SetData(const std::shared_ptr<QuestChapterCellData>& data) {
  ChapterSelectButton->Initialization();
  CellData = data;
  const QuestChapterRecord& chapter = data->Chapter;
  _chapterTitleText->SetText(chapter->ChapterName);
  // Both titles get the name, as the kind decides below which container is seen.
  _dungeonNameText->SetText(chapter->ChapterName);
  _chapterNumberText->SetText(chapter->ChapterNumber);
  _chapterThumbnail->LoadToggleButtonImage(chapter->BossIcon->ThubmnailAssetName);
  SetToggleState(data->IsSelected);
  bool isMain = data->QuestKind == CorvaneServer::QuestKind::Main;
  _chapterContainer->SetActive(isMain);
  _dungeonContainer->SetActive(!isMain);
}

void QuestChapterCellView::SetToggleState(bool isSelected) {
  // A closed chapter can be marked too, so each side has two states; the list's tap handler tells
  // them apart.
  if (CellData->Chapter->HasReleased) {
    ChapterSelectButton->SetState(isSelected ? ToggleButtonState::Selected : ToggleButtonState::Default);
  } else {
    ChapterSelectButton->SetState(isSelected ? ToggleButtonState::SelectedDisabled
                                             : ToggleButtonState::DefaultDisabled);
  }
}

void QuestChapterCellView::RefreshCellView() {
  // There is no data before the first SetData.
  if (CellData) SetToggleState(CellData->IsSelected);
}
