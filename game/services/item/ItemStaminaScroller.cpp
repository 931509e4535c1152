/*
 * Handles a tap on a stamina item: it sends the use and, once that is answered, plays the sound
 * and lets the popup animate the gain.
 */
#include "game/services/item/ItemStaminaScroller.h"

#include "game/audio/SoundManager.h"
#include "game/core/define/Sound.h"
#include "game/data/UserStaminaData.h"
#include "game/framework/Common.h"
#include "game/net/records/Common.h"
#include "game/services/item/ItemController.h"
#include "game/services/item/ItemPopupScreen.h"
#include "game/services/item/ItemStaminaPopup.h"
#include "game/services/item/ItemWindow.h"

REGISTER(ItemStaminaCellView);
REGISTER(ItemStaminaScroller);

bool ItemStaminaCellView::CanUseItem(const ItemCellData& row) const {
  // Asks the stamina of the row's kind; the amount owned is checked separately by
  // ItemCellViewBase.
  return ItemData::StaminaOf(row.StaminaKind).CanRecovery();
}

void ItemStaminaScroller::Use(const ItemCellData& row) {
  Window().ItemController()->ItemUseStaminaApi(row.ItemData->MoukoId).Subscribe(*this, [this] {
    Common::Sound().PlaySe(Define::Se::UI::StaminaRecover);
    // Not forced, so a changed value counts up.
    Window().ItemPopupScreen()->ItemStaminaPopup->UpdateStamina(false);
  });
}
