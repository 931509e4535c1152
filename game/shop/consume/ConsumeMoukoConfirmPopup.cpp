/*
 * Asks the player to confirm a spending and shows the holdings it changes. The longer fills pick
 * the rows, one for ordinary things and two for jewels, and then hand over to the short
 * SetPopupData, which sets the price line and connects the buttons. Since one popup serves all
 * callers, each fill replaces the amount and both answers of the one before.
 */
#include "game/shop/consume/ConsumeMoukoConfirmPopup.h"

#include "engine/text/TextGraphic.h"
#include "game/core/define/Mouko.h"
#include "game/core/define/Name.h"
#include "game/core/define/Payment.h"
#include "game/data/DataManager.h"
#include "game/data/UserDataHolder.h"
#include "game/framework/Common.h"
#include "game/framework/popup/CommonPopUpScreen.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/net/records/CommonResponse.h"
#include "game/net/records/Gacha.h"
#include "game/shop/consume/Currency.h"
#include "game/widgets/button/SimpleButton.h"
#include "game/widgets/picture/ImageLoader.h"

REGISTER(ConsumeMoukoConfirmPopup);

void ConsumeMoukoConfirmPopup::BeforeAfterAmountHolder::Show(const std::string& iconAssetName, int before,
                                                             int after) const {
  Container->SetActive(true);
  Currency::LoadSmallIcon(*MoukoIcon, iconAssetName);
  BeforeAmountText->SetText(std::to_string(before));
  AfterAmountText->SetText(std::to_string(after));
  // The colour marks a change: 400 to 400 keeps the default, 500 to 200 takes the consumed colour.
  AfterAmountText->SetColor(after == before ? DefaultTextColor : ConsumedTextColor);
}

void ConsumeMoukoConfirmPopup::OnInitialization() {
  InitializationUis({_executeButton, _consumeItemIcon, _beforeAfter.MoukoIcon, _beforeAfterPaymentJewel.MoukoIcon});
}

ConsumeMoukoConfirmPopup& ConsumeMoukoConfirmPopup::SetHeader(const std::string& text) {
  _titleText->SetText(text);
  return *this;
}

ConsumeMoukoConfirmPopup& ConsumeMoukoConfirmPopup::SetConsumeItemName(const std::string& itemName) {
  _consumeItemNameText->SetText(itemName);
  return *this;
}

ConsumeMoukoConfirmPopup& ConsumeMoukoConfirmPopup::SetMainString(const std::string& text) {
  _mainText->SetText(text);
  return *this;
}

// Only stored here and read by the next SetPopupData. It is not reset between uses, so a caller
// whose price needs its own icon has to set it each time.
ConsumeMoukoConfirmPopup& ConsumeMoukoConfirmPopup::SetConsumeIconAssetName(const std::string& assetName) {
  _consumeMoukoIconAssetName = assetName;
  return *this;
}

ConsumeMoukoConfirmPopup& ConsumeMoukoConfirmPopup::SetPopupData(const std::string& consumeKind,
                                                                 const std::string& consumeId, int amount,
                                                                 engine::Callback okCallBack,
                                                                 engine::Callback cancelCallBack, bool isUnscaledTime) {
  // This icon is for the price line, and for the single row of a thing other than jewels; the
  // jewel rows load their own.
  std::string icon = Currency::IconOf(consumeKind, consumeId, _consumeMoukoIconAssetName);
  if (consumeKind == Define::Mouko::Kind::Jewel) {
    ShowJewels(consumeId, amount);
  } else {
    ShowHolding(icon, Common::Data().User().GetCurrentUserAmount(consumeKind, consumeId), amount);
  }
  SetPopupData(amount, icon, std::move(okCallBack), std::move(cancelCallBack), isUnscaledTime);
  return *this;
}

// The amount held comes with the button, except for jewels, which are read from the user data.
// There is no cancel callback.
ConsumeMoukoConfirmPopup& ConsumeMoukoConfirmPopup::SetPopupDataGacha(
    const engine::Rec<CorvaneServer::GachaButtonResponse>& button, engine::Callback okCallBack) {
  if (button->ConsumeMoukoKind == Define::Mouko::Kind::Jewel) {
    ShowJewels(button->ConsumeMoukoId, button->ConsumeAmount);
  } else {
    ShowHolding(button->ConsumeMoukoAssetName, button->OwnAmount, button->ConsumeAmount);
  }
  // Hands the current IsUnscaledTime back in, so this fill leaves that setting as it was.
  SetPopupData(button->ConsumeAmount, button->ConsumeMoukoAssetName, std::move(okCallBack), {}, IsUnscaledTime);
  return *this;
}

void ConsumeMoukoConfirmPopup::SetPopupData(int amount, const std::string& iconAssetName, engine::Callback okCallBack,
                                            engine::Callback cancelCallBack, bool isUnscaledTime) {
  IsUnscaledTime = isUnscaledTime;
  _consumeAmountText->SetText(std::to_string(amount));
  Currency::LoadSmallIcon(*_consumeItemIcon, iconAssetName);
  // A fill has one answer: the buttons can still be hit while the popup shrinks away.
  auto answer = [this](engine::Callback callBack) {
    // Both slots are cleared before the callback runs, so neither button can answer this fill
    // again. The callback is taken by value and so outlives the subscription that held it.
    _okDisposable.Clear();
    _cancelDisposable.Clear();
    callBack();
    Hide();
  };
  // Each slot holds one subscription, so subscribing here drops the answer of an earlier fill that
  // was never given.
  _okDisposable.Subscribe(_executeButton->OnClickAsObservable(), *this, [=] { answer(okCallBack); });
  _cancelDisposable.Subscribe(OnCancelAsObservable(), *this, [=] { answer(cancelCallBack); });
}

void ConsumeMoukoConfirmPopup::ShowHolding(const std::string& iconAssetName, int before, int amount) {
  // The rest is not clamped: 150 held and a price of 200 shows -50.
  _beforeAfter.Show(iconAssetName, before, before - amount);
  _beforeAfterPaymentJewel.Container->SetActive(false);
  _freeJewelName->SetActive(false);
}

// Free jewels go first, where the price takes them.
void ConsumeMoukoConfirmPopup::ShowJewels(const std::string& consumeId, int amount) {
  auto& jewel = Common::Data().User().Jewel.Value();
  // A price of 300 with 400 free and 50 paid takes all 300 from the free ones, leaving 100 and 50.
  // With 100 free and 500 paid it takes 100 and then 200, leaving 0 and 300. A price in paid
  // jewels takes nothing from the free ones.
  int fromFree = consumeId == Define::Payment::PaymentJewelMoukoId ? 0 : std::min(amount, jewel->FreeJewel);
  _beforeAfter.Show(Define::Name::IconAssetName::Jewel, jewel->FreeJewel, jewel->FreeJewel - fromFree);
  _beforeAfterPaymentJewel.Show(Define::Name::IconAssetName::PaymentJewel, jewel->PaymentJewel,
                                jewel->PaymentJewel - (amount - fromFree));
  _freeJewelName->SetActive(true);
}

// A member of PopUpManager, defined beside the popup it returns. Only the header is set here; the
// caller fills the rest and calls Show.
ConsumeMoukoConfirmPopup& PopUpManager::ConsumeMoukoConfirm(const std::string& headerText) {
  return SetLayer(CommonPopUp()->ConsumeMoukoConfirmPopup).SetHeader(headerText);
}
