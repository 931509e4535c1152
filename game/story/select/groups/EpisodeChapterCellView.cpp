/*
 * Draws a chapter row with its name, number, picture, lock and unread mark, and keeps the row for
 * later redraws of the toggle.
 */
#include "game/story/select/groups/EpisodeChapterCellView.h"

#include "engine/text/TextGraphic.h"
#include "game/net/records/Episodes.h"
#include "game/widgets/button/ToggleButton.h"
#include "game/widgets/picture/ImageLoader.h"

REGISTER(EpisodeChapterCellView);

void EpisodeChapterCellView::SetData(const std::shared_ptr<Row>& data) {
  SelectChapterButton->Initialization();
  CellData = data;
  const CorvaneServer::EpisodeChapterResponse& chapter = *data->Response;
  _nameText->SetText(chapter.Name);
  _numberText->SetText(chapter.Number);
  _lockImage->SetActive(!chapter.IsAvailable);
  _unreadMark->SetActive(chapter.HasUnread);
  _picture->Load(PictureOf(chapter.ChapterId));
  RefreshCellView();
}

void EpisodeChapterCellView::RefreshCellView() {
  // A locked chapter looks disabled unless it is selected, as ToggleState checks the selection
  // first.
  if (CellData) SelectChapterButton->SetState(CellData->ToggleState(CellData->Response->IsAvailable));
}
