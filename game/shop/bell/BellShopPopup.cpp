/*
 * Shows the bell shop's goods with the time and the price of their next renewal. SetData fills the
 * popup from a server list and starts the countdown. When that ends, Expire asks for the new list
 * through the controller and marks the shop as expired in the shared ShopData. Opening the popup
 * takes that mark back, and closing it stops the countdown.
 */
#include "game/shop/bell/BellShopPopup.h"

#include "engine/files/DateTime.h"
#include "engine/text/TextGraphic.h"
#include "game/core/define/Mouko.h"
#include "game/core/define/Payment.h"
#include "game/data/DataManager.h"
#include "game/framework/Common.h"
#include "game/framework/edge/CommonHeaderScreen.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/net/records/Common.h"
#include "game/net/records/Shops.h"
#include "game/shop/ShopController.h"
#include "game/shop/ShopData.h"
#include "game/shop/ShopPopupScreen.h"
#include "game/shop/ShopTime.h"
#include "game/shop/ShopWindow.h"
#include "game/shop/bell/BellShopUpdatePopup.h"
#include "game/shop/consume/Currency.h"
#include "game/widgets/button/BadgeButton.h"
#include "game/widgets/button/SimpleButton.h"
#include "game/widgets/picture/ImageLoader.h"

REGISTER(BellShopPopup);

void BellShopPopup::OnInitialization() {
  using enum CommonHeaderScreen::ComponentKind;
  GoodsListPopup::OnInitialization();
  InitializationUis({_commonHeaderScreen, _explainButton, _updateButton, _updateMoukoImage});
  _commonHeaderScreen->SetPanelKindList({Jewel, Bell, QuestStamina, PvpStamina});
  _updateButton->Button->OnEnabledClickAsObservable().Subscribe(*this, [this] {
    Common::PopUp().Custom(ShopWindow::Of(*this).ShopPopupScreen().BellShopUpdatePopup).SetData().Show();
  });
  _explainButton->OnClickAsObservable().Subscribe(
      *this, [this] { Common::PopUp().Custom(ShopWindow::Of(*this).ShopPopupScreen().BellShopExplainPopup).Show(); });
}

void BellShopPopup::OnShow() {
  _commonHeaderScreen->ForceShow();
  ShowUis({_explainButton, _updateButton});
  ShopWindow::Of(*this).ShopData().HasExpiredBellShop.Set(false);
}

void BellShopPopup::OnHide() {
  GoodsListPopup::OnHide();
  // Without this the countdown would go on behind the closed popup and call Expire there.
  _updateCountDisposable.Clear();
}

void BellShopPopup::SetData(const ShopGoodsList& list) {
  // The list comes in as const, so the goods are changed in a vector of their own.
  std::vector<ShopGoods> goodsList = list->ShopGoodsList;
  for (ShopGoods& goods : goodsList) {
    // The rune detail stands on the goods, but each item is given it too, so that it is at hand
    // where an item is shown alone.
    for (auto& item : goods.Edit().ItemList) item.Edit().RuneDetail = goods->RuneDetail;
  }
  SetGoods(goodsList);
  SetUpdateTime(list->BellShopInfo->NextUpdateTime);
  SetUpdatePrice(*list->BellShopInfo);
  FinishedSetDataSubject.Next();
}

void BellShopPopup::SetUpdatePrice(const CorvaneServer::ShopBellShopInfoResponse& info) {
  const ShopPrice& price = info.UpdateConsumeMouko;
  // The icon below is looked up among the jewels, so a price of another kind leaves the price,
  // badge and button as they are.
  if (price->ConsumeMoukoKind != Define::Mouko::Kind::Jewel) return;
  Currency::LoadSmallIcon(*_updateMoukoImage, Define::Payment::GetUserJewelIcon(price->ConsumeMoukoId));
  _updateAmountText->SetText(std::to_string(price->ConsumeMoukoAmount));
  _updateButton->SetBadgeText(info.BadgeText);
  // Judged when the list arrives: a player who cannot pay gets a button that cannot be pressed.
  _updateButton->Button->SetInteractable(Currency::CanPay(*price));
}

void BellShopPopup::SetUpdateTime(const std::string& endTime) {
  std::optional<engine::DateTime> end = engine::DateTime::Parse(endTime);
  // A time that cannot be read starts no countdown and leaves the text alone.
  if (!end) return;
  auto show = [this](float rest) { _updateTermText->SetText(ShopTime::CountdownText(rest)); };
  // The first callback gets the remaining seconds, the last runs at the end.
  _updateCountDisposable.Subscribe(Common::Data().Countdown(*end), *this, show, {}, [this] { Expire(); });
}

void BellShopPopup::Expire() {
  // The text is set to "00分00秒" here, so that it does not rest on the last value the countdown
  // happened to give.
  _updateTermText->SetText(ShopTime::CountdownText(0));
  ShopWindow::Of(*this).ShopController().UpdateBellShopWhenExpired();
  ShopWindow::Of(*this).ShopData().HasExpiredBellShop.Set(true);
}
