/*
 * Fills one cell of the banner list; SetData also readies and shows the button, so the cell can be
 * tapped.
 */
#include "game/home/world/board/HomeBannerCellView.h"

#include "engine/ui/Image.h"
#include "game/home/world/board/HomeBannerCellData.h"
#include "game/widgets/button/SimpleButton.h"

REGISTER(HomeBannerCellView);

void HomeBannerCellView::SetData(const HomeBannerCellData& data) {
  BannerButton->Initialization();
  BannerButton->Show();
  _bannerImage->SetSprite(data.BannerImage);
}
