/*
 * Fills the panel of the selected machine from what GachaData holds. Each detail that is present
 * redraws the draw buttons, holdings, exchange shop, picture and deadline through SetDetailData,
 * while a new selection and the odds only switch the two page buttons. Taps lead to the popup
 * screen, or to the shop whose code the latest detail left behind. The panel also takes part in
 * the readiness of the window, which depends on whether a detail has pickups.
 */
#include "game/gacha/GachaDetailPanel.h"

#include "engine/text/TextGraphic.h"
#include "engine/ui/Image.h"
#include "game/card/parts/DeadlineText.h"
#include "game/core/define/Mouko.h"
#include "game/core/define/Name.h"
#include "game/data/DataManager.h"
#include "game/data/UserDataHolder.h"
#include "game/framework/Common.h"
#include "game/framework/tooltip/CommonToolTip.h"
#include "game/framework/window/WindowBase.h"
#include "game/framework/window/WindowManager.h"
#include "game/gacha/GachaData.h"
#include "game/gacha/GachaExecuteButtonPanel.h"
#include "game/gacha/GachaPopupScreen.h"
#include "game/gacha/pickup/GachaPuppetPanel.h"
#include "game/net/records/CommonResponse.h"
#include "game/shop/consume/Currency.h"
#include "game/widgets/button/SimpleButton.h"
#include "game/widgets/picture/ImageLoader.h"
#include "game/widgets/text/MarkText.h"

REGISTER(GachaDetailPanel);

void GachaDetailPanel::AmountHolder::Initialization() const { MoukoIcon->Initialization(); }

void GachaDetailPanel::AmountHolder::SetData(const std::string& assetName, int amount) const {
  Currency::LoadSmallIcon(*MoukoIcon, assetName);
  AmountText->SetText(std::to_string(amount));
}

void GachaDetailPanel::OnInitialization() {
  _gachaData = RootWindow->GetData<GachaData>();
  SetParentAndRootAndInitializationUis(*this, {_gachaPuppetPanel, _jewelExecuteButtonPanel, _detailButton, _oddsButton,
                                               _exchangeLineupButton, _ownItemToolTip});
  _gachaData->GachaDetail.Present().Subscribe(*this, [this](const auto& detail) { SetDetailData(*detail); });
  // A new selection hides both page buttons at once, so that no page opens with the odds of the
  // machine before. They come back with an odds answer that has at least one entry.
  _gachaData->SelectedGachaInfo.Subscribe(*this, [this] { SetPageButtonsVisible(false); });
  _gachaData->GachaOdds.Subscribe(*this,
                                  [this](const auto& odds) { SetPageButtonsVisible(!odds->OddsDataList.empty()); });

  // Captured by copy below, since the handlers outlive this local. The screen itself is looked up
  // at each tap.
  auto popups = [this] { return RootWindow->GetScreen<GachaPopupScreen>(); };
  _detailButton->OnEnabledClickAsObservable().Subscribe(*this, [popups] { popups()->ShowDetailPopup(); });
  _oddsButton->OnClickAsObservable().Subscribe(*this, [popups] { popups()->ShowOddsPopup(); });
  // The code is read at the tap, not here, so the button follows whatever SetExchangeShop stored
  // last.
  _exchangeLineupButton->OnEnabledClickAsObservable().Subscribe(
      *this, [this] { Common::Window().Transit(TransitionCode(_shopTransitionCode)); });
}

void GachaDetailPanel::SetPageButtonsVisible(bool visible) {
  _detailButton->SetVisible(visible);
  _oddsButton->SetVisible(visible);
}

// Details also arrive behind the performance, when no character must be drawn here.
void GachaDetailPanel::ShowPickups() {
  // The detail is read from the slot because OnShow and OnHide call this without one.
  _gachaPuppetPanel->SetVisible(IsLive() && !_gachaData->GachaDetail.Value()->PickUpCharacterList.empty());
}

void GachaDetailPanel::SetDetailData(const CorvaneServer::GachaGetGachaDetailResponse& detailData) {
  ShowPickups();
  // Without pickups there is nothing more to wait for, so the window is ready now. With pickups it
  // must not be marked ready here, as the first figure is still to come.
  detailData.PickUpCharacterList.empty() ? RootWindow->SetIsReady(true) : _gachaPuppetPanel->SetData();

  _bottom->SetActive(!detailData.GachaButtonList.empty());
  // The button panel logs an error on an empty list and keeps its old records, so such a list
  // stops here and _bottom is hidden instead.
  if (!detailData.GachaButtonList.empty()) _jewelExecuteButtonPanel->SetData(detailData.GachaButtonList);
  ShowHoldings(*detailData.OwnConsumeItem);
  const auto& exchange = *detailData.GahcaShopResponse;
  const auto& items = exchange.GachaOwnItemExtResponseList;
  // Only the first exchange item is shown. If there is none, an empty record goes in, and its
  // blank MoukoId makes SetExchangeShop hide that part.
  SetExchangeShop(*exchange.GachaShopButtonResponse, items.empty() ? GachaExchangeItemRecord() : items.front());

  // The picture can be fitted only once it is loaded, hence the callback.
  _detailImage->Load(detailData.GachaDetailAssetName, {*this, [this] { FitDetailImage(); }});
  ShowMarkText(_deadlineObject, _deadlineText, DeadlineText::Until(detailData.GachaEndTime));
}

// Scales the picture to a width of 290 and keeps its proportions: a native 580 x 400 gets the
// factor 0.5 and becomes 290 x 200. The native size is restored first, so the scale of an earlier
// picture does not add up. A width of 0 is left alone, as it would divide by zero.
void GachaDetailPanel::FitDetailImage() {
  constexpr float width = 290;
  _detailImage->Image()->UseNativeSize();
  engine::Ref<engine::RectTransform> rect = _detailImage->RectTransform();
  if (rect->Size().x > 0) rect->SetSize(rect->Size() * (width / rect->Size().x));
}

// Jewels take two rows, free and paid, with amounts from the user data rather than from the item.
// Another item takes one row with its own amount, and a blank asset name hides both rows.
void GachaDetailPanel::ShowHoldings(const CorvaneServer::GachaOwnItemResponse& item) {
  bool hasItem = !item.MoukoAssetName.empty();
  bool isJewel = hasItem && item.MoukoKind == Define::Mouko::Kind::Jewel;
  _defaultAmountHolder.SetVisible(hasItem);
  _defaultNameText->SetText(isJewel ? _freeJewelName : _otherItemName);
  _paymentJewelAmountHolder.SetVisible(isJewel);
  if (isJewel) {
    const auto& jewel = Common::Data().User().Jewel.Value();
    _defaultAmountHolder.SetData(Define::Name::IconAssetName::Jewel, jewel->FreeJewel);
    _paymentJewelAmountHolder.SetData(Define::Name::IconAssetName::PaymentJewel, jewel->PaymentJewel);
  } else if (hasItem) {
    _defaultAmountHolder.SetData(item.MoukoAssetName, item.OwnAmount);
  }
}

void GachaDetailPanel::SetExchangeShop(const CorvaneServer::GachaShopButtonResponse& shop,
                                       const GachaExchangeItemRecord& ownItemExt) {
  bool hasItem = !ownItemExt->MoukoId.empty();
  _exchangeMoukoAmountHolder.SetVisible(hasItem);
  _exchangeLineupButton->SetVisible(hasItem);
  // Ends the subscription for the item of an earlier machine, which would otherwise go on writing
  // into the hidden row.
  if (!hasItem) return _exchangeAmount.Clear();
  _exchangeMoukoNameText->SetText(ownItemExt->Name);
  _ownItemToolTip->SetData(ownItemExt->Name, ownItemExt->Description);
  // The record is captured by copy, since the amount may change long after the detail that brought
  // it has been replaced.
  _exchangeAmount.Subscribe(
      Common::Data().User().ExtUserAmountAsObservable(ownItemExt->MoukoKind, ownItemExt->MoukoId), *this,
      [this, ownItemExt](int amount) { _exchangeMoukoAmountHolder.SetData(ownItemExt->MoukoAssetName, amount); });
  _exchangeLineupButton->SetInteractable(shop.IsEnabled);
  // ShopKind 4 with ShopId "12" gives "shop/4/12".
  _shopTransitionCode = "shop/" + std::to_string(shop.ShopKind) + "/" + shop.ShopId;
}
