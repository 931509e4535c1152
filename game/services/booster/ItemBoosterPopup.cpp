/*
 * Hands initialization, showing and hiding on to the scroller and the header panel, which thereby
 * follows the player's list only while the popup is shown.
 */
#include "game/services/booster/ItemBoosterPopup.h"

#include "game/services/booster/BoosterPopupHeaderPanel.h"
#include "game/services/booster/ItemBoosterScroller.h"

REGISTER(ItemBoosterPopup);

void ItemBoosterPopup::OnInitialization() {
  SetParentAndRootAndInitializationUis(*this, {_itemScroller, _headerPanel});
}
void ItemBoosterPopup::OnShow() { ShowUis({_itemScroller, _headerPanel}); }
void ItemBoosterPopup::OnHide() { HideUis({_itemScroller, _headerPanel}); }
