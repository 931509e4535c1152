/*
 * Asks twice before a slot is opened: this popup names the price, and its OK button leads to the
 * common confirmation, which is handed the actual unlocking. SetData must come before the popup is
 * of use, as it stores the price and the slot id that Confirm works with.
 */
#include "game/shop/bell/BellShopUnlockPopup.h"

#include "engine/text/TextGraphic.h"
#include "game/core/define/Mouko.h"
#include "game/framework/Common.h"
#include "game/framework/edge/CommonHeaderScreen.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/net/records/Shops.h"
#include "game/shop/ShopController.h"
#include "game/shop/ShopWindow.h"
#include "game/shop/consume/ConsumeMoukoConfirmPopup.h"
#include "game/widgets/button/SimpleButton.h"

REGISTER(BellShopUnlockPopup);

void BellShopUnlockPopup::OnInitialization() {
  InitializationUis({_okButton, _commonHeaderScreen});
  _okButton->OnEnabledClickAsObservable().Subscribe(*this, [this] { Confirm(); });
}

void BellShopUnlockPopup::OnShow() {
  _okButton->Show();
  _commonHeaderScreen->ForceShow();
}

BellShopUnlockPopup& BellShopUnlockPopup::SetData(const CorvaneServer::ShopItemSlotResponse& slot) {
  using enum CommonHeaderScreen::ComponentKind;
  _consumeData = slot.UnlockConsumeMouko;
  _slotId = slot.SlotId;
  // Two currencies are told apart: whatever is not bells is shown as jewels, both in the header
  // and in the text.
  bool takesBells = _consumeData->ConsumeMoukoKind == Define::Mouko::Kind::Bell;
  _commonHeaderScreen->SetPanelKindList({takesBells ? Bell : Jewel});
  _infoText->SetText((takesBells ? "ベルを" : "ジュエルを") + std::to_string(_consumeData->ConsumeMoukoAmount) +
                     "個消費して商品枠を解放できます。\n解放しますか?");
  return *this;
}

void BellShopUnlockPopup::Confirm() {
  // Without a price from SetData there is nothing to confirm.
  if (!_consumeData.Has()) return;
  // Hide follows the request at once and does not wait for the server's answer.
  auto unlock = [this] {
    ShopWindow::Of(*this).ShopController().UnlockSlot(_slotId);
    Hide();
  };
  Common::PopUp()
      .ConsumeMoukoConfirm("商品枠解放確認")
      .SetConsumeItemName("商品枠解放")
      .SetMainString("解放しますか?")
      .SetPopupData(_consumeData->ConsumeMoukoKind, _consumeData->ConsumeMoukoId, _consumeData->ConsumeMoukoAmount,
                    {*this, unlock})
      .Show();
}
