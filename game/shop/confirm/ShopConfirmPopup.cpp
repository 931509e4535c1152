/*
 * Fills a popup with one goods entry and carries out its purchase. SetData stores the goods and
 * the amount that the later steps read, so it has to run before the button is used. A tap then
 * branches: goods priced in a game currency go through the shared spending confirmation and on to
 * ShopController, while goods sold for money start a coroutine of checks, questions and finally
 * the store purchase. A check or question that is not passed ends that coroutine with co_return,
 * so the store is reached only after all of them.
 */
#include "game/shop/confirm/ShopConfirmPopup.h"

#include "engine/text/TextGraphic.h"
#include "game/core/TextManager.h"
#include "game/core/define/Name.h"
#include "game/core/define/Text.h"
#include "game/framework/Common.h"
#include "game/framework/popup/InfoPopUp.h"
#include "game/framework/popup/PopUpAnswer.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/framework/popup/SelectPopUp.h"
#include "game/net/records/Shops.h"
#include "game/shop/ShopController.h"
#include "game/shop/ShopData.h"
#include "game/shop/ShopPopupScreen.h"
#include "game/shop/ShopWindow.h"
#include "game/shop/confirm/ShopConfirmPopupScroller.h"
#include "game/shop/confirm/ShopGiftReceivePanel.h"
#include "game/shop/consume/ConsumeMoukoConfirmPopup.h"
#include "game/shop/goods/ShopGoodsTerms.h"
#include "game/shop/payment/MobilePurchaseManager.h"
#include "game/shop/payment/PaymentAlertPopup.h"
#include "game/shop/payment/PaymentBirthdayInputPopup.h"
#include "game/shop/payment/PaymentController.h"
#include "game/widgets/button/SimpleButton.h"
#include "game/widgets/picture/ImageLoader.h"

REGISTER(ShopConfirmPopup);

namespace {

constexpr const char* PaidElsewhereText =
    "別のサーバーでの購入が残っています。\nそのサーバーのショップを開くと届きます。\n\nここでも購入しますか？";

void ShowFailure() { Common::PopUp().Info("購入に失敗しました。").Show(); }

}  // namespace

// The texts are static, so the returned reference and the pointers in it stay valid for callbacks
// that run later.
const ShopConfirmPopup::TextMaster& ShopConfirmPopup::GetTextMaster(Define::Shop::ShopKind shopKind) {
  static constexpr TextMaster buy{"商品購入確認", "商品購入", "購入しますか?",
                                  "購入内容確認", "購入",     "\n購入しました"};
  static constexpr TextMaster exchange{"交換確認", "交換", "交換しますか?", "交換内容確認", "交換", "\n交換しました"};
  return ShopData::IsFloatShop(shopKind) ? exchange : buy;
}

void ShopConfirmPopup::OnInitialization() {
  InitializationUis({_purchaseButton, _16x9ItemThumbnail, _1x1ItemThumbnail, _terms, _shopGiftReceivePanel, _scroller});
  _purchaseButton->OnClickAsObservable().Subscribe(*this, [this] { OnClickPurchase(); });
}

void ShopConfirmPopup::OnShow() { ShowUis({_purchaseButton, _scroller}); }

ShopConfirmPopup& ShopConfirmPopup::SetData(int amount, const ShopGoodsCellData& goods) {
  _amount = amount;
  _goodsData = goods;
  const TextMaster& texts = GetTextMaster(goods.ShopKind);
  _headerText->SetText(texts.HeaderText);
  _purchaseButtonText->SetText(texts.PurchaseButtonText);
  // Sold-out goods can still be opened and read; only the button is turned off.
  _purchaseButton->SetInteractable(!goods.Data->IsSoldOut);
  _goodsNameText->SetText(goods.Data->GoodsName);
  _descriptionText->SetText(goods.Data->Description);
  _descriptionText->SceneObject()->SetActive(!goods.Data->Description.empty());
  ShowPicture();
  _terms->SetData(goods);
  if (goods.ShopKind == Define::Shop::ShopKind::Bell) _terms->HideLimit();  // each place is bought once
  _shopGiftReceivePanel->SetData(goods.Data->ItemList);
  _shopGiftReceivePanel->SetVisible(!goods.Data->ItemList.empty());
  return *this;
}

void ShopConfirmPopup::ShowPicture() {
  using enum Define::Shop::ShopKind;
  // These three kinds use the 16:9 picture, the others the square one. The choice reads
  // _goodsData, so SetData has to assign that before it calls here.
  bool isWide = _goodsData.ShopKind == Point || _goodsData.ShopKind == Jewel || _goodsData.ShopKind == StartDash;
  _16x9ItemThumbnail->SetVisible(isWide);
  _1x1ItemThumbnail->SetVisible(!isWide);
  (isWide ? _16x9ItemThumbnail : _1x1ItemThumbnail)->Load(_goodsData.Data->GoodsAssetName);
  _soldOutObject->SetActive(_goodsData.Data->IsSoldOut);
}

void ShopConfirmPopup::OnClickPurchase() {
  if (!_goodsData.IsSoldForMoney()) {
    PurchaseByItem();
  } else if (!_payment.IsRunning()) {
    // The run is kept so that a further tap is ignored until it ends, and so that IsPaying can
    // report it.
    _payment = engine::Start(*this, PurchaseByVexaPoint());
  }
}

// Judges by the goods stored in SetData and opens the message itself, so callers only have to
// stop.
bool ShopConfirmPopup::IsSoldOut() const {
  const ShopGoods& goods = _goodsData.Data;
  if (goods->IsSoldOut) Common::PopUp().Info(Define::Shop::GetLimitAlertMessage(goods->ShopResetKind)).Show();
  return goods->IsSoldOut;
}

void ShopConfirmPopup::PurchaseByItem() {
  ShopPrice price = _goodsData.Price();
  // A shortage is looked at before the limit, so a player who is short of the currency gets that
  // message even for sold-out goods.
  if (_goodsData.State() == PurchaseButtonState::NotEnough) {
    return ShopWindow::Of(*this).ShopPopupScreen().ShowErrorPopup(price->ConsumeMoukoKind);
  }
  // A price of 0 opens no question and buys nothing.
  if (IsSoldOut() || price->ConsumeMoukoAmount == 0) return;
  const TextMaster& texts = GetTextMaster(_goodsData.ShopKind);
  // Runs only once the player agrees. The shop kind and id are read from the window at that
  // moment, the goods and amount from this popup.
  auto purchase = [this, text = texts.ConfirmPopupText] {
    ShopWindow& window = ShopWindow::Of(*this);
    window.ShopController().PurchaseShopGoods(window.ShopData().CurrentShopKind, window.ShopData().CurrentShopId,
                                              _amount, _goodsData.Data, text);
    Hide();
  };
  // The question shows the whole cost: a price of 300 with an amount of 3 asks for 900. The icon
  // name is set before SetPopupData, which already uses it.
  Common::PopUp()
      .ConsumeMoukoConfirm(texts.ConsumeMoukoConfirm)
      .SetConsumeItemName(texts.ConsumeItemName)
      .SetMainString(texts.MainString)
      .SetConsumeIconAssetName(price->ConsumeIconAssetName)
      .SetPopupData(price->ConsumeMoukoKind, price->ConsumeMoukoId, price->ConsumeMoukoAmount * _amount,
                    {*this, purchase})
      .Show();
}

engine::Routine ShopConfirmPopup::PurchaseByVexaPoint() {
  ShopWindow& window = ShopWindow::Of(*this);
  PaymentController& checks = window.PaymentController();
  int price = _goodsData.Price()->ConsumeMoukoAmount;
  // Only a true answer passes. This run does not wait for the birthday to be entered; it ends
  // here.
  if (co_await checks.HasRegisteredDayOfBirth() != true) {
    Common::PopUp().Custom(window.ShopPopupScreen().PaymentBirthdayInputPopup).Show();
    co_return;
  }
  if (IsSoldOut()) co_return;
  if (co_await checks.CanUsePayment(price) != true) co_return;

  auto alert = co_await checks.CheckPaymentAlert(price, _goodsData.Data->PaymentApiParameter->ItemId, _amount);
  if (!alert->CanBuy) {
    // The message is awaited, so the popup closes and the list reloads only after the player has
    // dismissed it.
    co_await Common::PopUp().Info("購入できない商品です").ShowAndWait();
    Hide();
    window.ShopController().ReloadShopGoodsList();
    co_return;
  }
  if (alert->IsAlerted) {
    // The alert reports through two callbacks; PopUpAnswer joins them into one bool that can be
    // awaited.
    PopUpAnswer answer;
    PaymentAlertPopup& question = Common::PopUp().Custom(window.ShopPopupScreen().PaymentAlertPopup);
    if (!co_await answer.From(question.SetOkCallBack(answer.Yes()).SetCancelCallBack(answer.No()))) co_return;
  }
  // The second operand is evaluated only if a purchase waits elsewhere, so otherwise no question
  // appears.
  if (Purchase::WaitsInOtherWorld(_goodsData.Data->PaymentApiParameter->ItemId) &&
      !co_await Common::PopUp().Select(PaidElsewhereText).Ask())
    co_return;
  co_await ExecutePayment();
}

// What the store has sold and this does not credit stays unconfirmed, and is credited when the shop is opened again.
engine::Routine ShopConfirmPopup::ExecutePayment() {
  // Held locally, because after each wait the work must go on with the goods that were paid for,
  // even if SetData has meanwhile put others into _goodsData.
  ShopGoods goods = _goodsData.Data;
  // Stays in scope until the routine ends, so it also spans the crediting below.
  Hold indicator = Hold::Indicator();
  std::optional<BuyProductResult> result;
  try {
    result = co_await Common::MobilePurchase().BuyProduct(goods->PaymentApiParameter->ItemId);
  } catch (const Purchase::PurchaseException&) {
    ShowFailure();
    co_return;
  }
  if (result.value().isCancel) {
    auto text = TextManager::Get(Define::Name::Master::ShopText, Define::Shop::TextKey::Cancel);
    Common::PopUp().Info(text.value_or("")).Show();
    co_return;
  }
  // The popup closes before the crediting, but IsPaying stays true because the routine is still
  // running.
  Hide();
  bool hasCredited = false;
  // The list can hold receipts of other products or ones that need no credit; both are skipped.
  // The rest are credited one after another, each under its own PaymentId.
  for (auto& receipt : result->VerifyReceiptList->ReceiptList) {
    if (receipt->ProductId != goods->PaymentApiParameter->ItemId || !Purchase::NeedsCredit(*receipt)) continue;
    co_await ShopWindow::Of(*this).ShopController().PurchasePaymentShopGoods(receipt->PaymentId, 1, goods);
    hasCredited = true;
  }
  // Reached without a cancel, yet no receipt was credited for these goods, so the player is told
  // of a failure.
  if (!hasCredited) ShowFailure();
}
