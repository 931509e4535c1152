/*
 * Fills a help category's row: the inherited title takes the name, the image loader the icon's
 * asset name.
 */
#include "game/services/help/HelpCategoryCellView.h"

#include "game/net/records/Information.h"
#include "game/widgets/picture/ImageLoader.h"

REGISTER(HelpCategoryCellView);

void HelpCategoryCellView::SetData(const CorvaneServer::HelpCategoryResponse& category) {
  SetTitle(category.Name);
  _iconLoader->Load(category.IconAssetName);
}
