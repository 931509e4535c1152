/*
 * Draws a banner row and keeps the row so that its toggle can be redrawn alone.
 */
#include "game/story/select/groups/EpisodeBannerCellView.h"

#include "game/net/records/Episodes.h"
#include "game/widgets/button/ToggleButton.h"
#include "game/widgets/picture/ImageLoader.h"

REGISTER(EpisodeBannerCellView);

void EpisodeBannerCellView::SetData(const std::shared_ptr<Row>& data) {
  SelectBannerButton->Initialization();
  CellData = data;
  _picture->Load(data->Response->BannerAssetName);
  _badgeObject->SetActive(data->Response->HasUnread);
  RefreshCellView();
}

void EpisodeBannerCellView::RefreshCellView() {
  // Banners have no lock, so the state is either Selected or Default.
  if (CellData) SelectBannerButton->SetState(CellData->ToggleState(true));
}
