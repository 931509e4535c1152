/*
 * Lets the player use booster items from a list. Use() opens the confirmation, its consent sends
 * the item's id to the server through CallItemUseBoosterApi(), and the answer plays a sound.
 */
#include "game/services/booster/ItemBoosterScroller.h"

#include "engine/files/TimeSpan.h"
#include "game/audio/SoundManager.h"
#include "game/core/define/Sound.h"
#include "game/framework/Common.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/net/records/Common.h"
#include "game/net/records/Items.h"
#include "game/services/booster/BoosterList.h"
#include "game/services/booster/ConsumeBoosterConfirmPopup.h"
#include "game/services/item/ItemController.h"
#include "game/services/item/ItemPopupScreen.h"
#include "game/services/item/ItemWindow.h"

REGISTER(ItemBoosterCellView);
REGISTER(ItemBoosterScroller);

bool ItemBoosterCellView::CanUseItem(const ItemCellData& row) const {
  constexpr double longestHours = 100;
  // Looks at the time before use, not after: with 99 hours left an item of 24 hours can still be
  // used and leads to 123.
  return BoosterList::RemainingTimeOfKind(row.ItemData->BoosterDetail->BoosterKind).TotalHours() < longestHours;
}

// The callback keeps a copy of the id, as row is only a reference and the answer comes later.
void ItemBoosterScroller::Use(const ItemCellData& row) {
  Common::PopUp()
      .Custom(Window().ItemPopupScreen()->ConsumeBoosterConfirmPopup)
      .SetPopupData(row.ItemData, {*this, [this, id = row.ItemData->MoukoId] { CallItemUseBoosterApi(id); }})
      .Show();
}

void ItemBoosterScroller::CallItemUseBoosterApi(const std::string& moukoId) {
  Window().ItemController()->UseBoosterItem(moukoId).Subscribe(
      *this, [] { Common::Sound().PlaySe(Define::Se::UI::StaminaRecover); });
}
