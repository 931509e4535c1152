/*
 * Offers the early renewal of the bell shop for jewels and passes an accepted offer to the
 * controller. SetData reads price and time from the stored bell shop answer, so that list must
 * have come before. Confirm then puts the kept price before the player once more and hands over
 * the renewal as a callback.
 */
#include "game/shop/bell/BellShopUpdatePopup.h"

#include "engine/files/DateTime.h"
#include "engine/text/TextGraphic.h"
#include "game/core/StringExtensions.h"
#include "game/core/define/Payment.h"
#include "game/data/DataManager.h"
#include "game/framework/Common.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/net/records/Shops.h"
#include "game/shop/JewelPanel.h"
#include "game/shop/ShopController.h"
#include "game/shop/ShopData.h"
#include "game/shop/ShopTime.h"
#include "game/shop/ShopWindow.h"
#include "game/shop/consume/ConsumeMoukoConfirmPopup.h"
#include "game/shop/consume/Currency.h"
#include "game/widgets/button/SimpleButton.h"

REGISTER(BellShopUpdatePopup);

void BellShopUpdatePopup::OnInitialization() {
  InitializationUis({_jewelButton, _jewelPanel});
  _jewelButton->OnEnabledClickAsObservable().Subscribe(*this, [this] { Confirm(); });
}

void BellShopUpdatePopup::OnShow() { ShowUis({_jewelButton, _jewelPanel}); }

BellShopUpdatePopup& BellShopUpdatePopup::SetData() {
  auto info = ShopWindow::Of(*this).ShopData().BellShopGoodsListResponse.Value()->BellShopInfo;
  _consumeData = info->UpdateConsumeMouko;
  // Without shop information the button stays off, and CanPay is not asked.
  _jewelButton->SetInteractable(info.Has() && Currency::CanPay(*_consumeData));
  // A time that cannot be read counts as now, which gives a rest of zero and the text "00:00".
  engine::DateTime now = Common::Data().Now(), next = engine::DateTime::Parse(info->NextUpdateTime).value_or(now);
  // Worked out once for each SetData and not counted down: 43187 seconds show as "11:59:47".
  _updateText->SetText("商品リスト更新まで残り " + ShopTime::ClockText((next - now).TotalSeconds()));
  _infoText->SetText(StringExtensions::Replace(Define::Payment::ListUpdateOfferFormat, "{0}",
                                               std::to_string(_consumeData->ConsumeMoukoAmount)));
  return *this;
}

void BellShopUpdatePopup::Confirm() {
  // Runs from the confirmation, so this popup stays open beneath it until then.
  auto update = [this] {
    ShopWindow::Of(*this).ShopController().UpdateBellShopGoods();
    Hide();
  };
  Common::PopUp()
      .ConsumeMoukoConfirm("商品リスト更新確認")
      .SetConsumeItemName("商品リスト更新")
      .SetMainString(Define::Payment::ListUpdateQuestion)
      .SetPopupData(_consumeData->ConsumeMoukoKind, _consumeData->ConsumeMoukoId, _consumeData->ConsumeMoukoAmount,
                    {*this, update})
      .Show();
}
