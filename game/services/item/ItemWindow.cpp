/*
 * Opens the stamina or the booster popup once its item list has arrived, so that neither comes up
 * before its rows are loaded. For stamina, the kind goes to the data and to the popup before the
 * request is sent.
 */
#include "game/services/item/ItemWindow.h"

#include "game/framework/Common.h"
#include "game/framework/component/Hold.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/services/booster/ItemBoosterPopup.h"
#include "game/services/item/ItemController.h"
#include "game/services/item/ItemPopupScreen.h"
#include "game/services/item/ItemStaminaPopup.h"

REGISTER(ItemWindow);

ItemWindow& ItemWindow::SetStaminaKind(::ItemData::StaminaKind kind) {
  // Stored first, because GetStaminaItemList reads the kind from the data when it is called.
  ItemData()->CurrentStaminaKind = kind;
  ItemPopupScreen()->ItemStaminaPopup->SetStaminaKind(kind);
  // The question that leads here leaves all dark until the popup comes.
  Hold dark = Common::PopUp().IsOpen() ? Common::PopUp().HoldDark() : Hold();
  // The hold moves into the call, which keeps the screen dark until it ends; with no popup open
  // the hold is empty.
  ItemController()->GetStaminaItemList().Holding(std::move(dark)).Subscribe(*this, [this] {
    Common::PopUp().Custom(ItemPopupScreen()->ItemStaminaPopup).Show();
  });
  return *this;
}

void ItemWindow::ShowBoosterPopup() {
  ItemController()->GetBoosterItemList().Subscribe(
      *this, [this] { Common::PopUp().Custom(ItemPopupScreen()->ItemBoosterPopup).Show(); });
}

engine::Ref<::ItemData> ItemWindow::ItemData() { return GetData<::ItemData>(); }
engine::Ref<::ItemController> ItemWindow::ItemController() { return GetController<::ItemController>(); }
engine::Ref<::ItemPopupScreen> ItemWindow::ItemPopupScreen() { return GetScreen<::ItemPopupScreen>(); }
