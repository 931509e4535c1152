/*
 * Fills a banner cell from its record and lights or dims its button. Selection comes separately,
 * since the record doesn't hold it.
 */
#include "game/gacha/GachaBannerCellView.h"

#include "engine/text/TextGraphic.h"
#include "game/net/records/Gacha.h"
#include "game/widgets/button/ToggleButton.h"
#include "game/widgets/picture/ImageLoader.h"
#include "game/widgets/text/MarkText.h"

REGISTER(GachaBannerCellView);

void GachaBannerCellView::SetData(const CorvaneServer::GachaBannerResponse& banner) {
  _selectBannerButton->Initialization();
  _selectBannerButton->Show();
  _bannerImage->Load(banner.BannerAssetName);
  ShowMarkText(_badgeObject, _badgeText, banner.GachaBannerBadgeText);
  ShowMarkText(_bannerObject, _bannerText, banner.GachaBannerBannerText);
  // Set in both cases, so a cell that is filled again for another banner loses the former one's
  // mark.
  _soldOutObject->SetActive(banner.IsSoldOut);
}

void GachaBannerCellView::SetToggleState(bool isSelected) {
  _selectBannerButton->SetState(isSelected ? ToggleButtonState::Selected : ToggleButtonState::Default);
}
