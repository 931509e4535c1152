/*
 * Fills the shop popup from each list that arrives and decides when it may open. Most kinds signal
 * FinishedSetDataSubject at once; Point and StartDash first register their product ids with the
 * store in RegisterProducts, which then gives the signal itself. If that credits an earlier
 * purchase, the list is loaded again and the second SetData gives the signal. Deadline, jewel
 * count and registration run beside this, and OnHide stops all three.
 */
#include "game/shop/goods/ShopPopup.h"

#include "engine/files/DateTime.h"
#include "engine/stream/Sources.h"
#include "engine/text/TextGraphic.h"
#include "game/boot/AnalyticsUtility.h"
#include "game/card/parts/DeadlineText.h"
#include "game/core/define/Analytics.h"
#include "game/core/define/Mouko.h"
#include "game/core/define/Payment.h"
#include "game/data/DataManager.h"
#include "game/data/UserDataHolder.h"
#include "game/framework/Common.h"
#include "game/framework/component/Hold.h"
#include "game/framework/edge/CommonHeaderScreen.h"
#include "game/framework/popup/CommonPopUpScreen.h"
#include "game/framework/popup/InfoPopUp.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/framework/window/WindowManager.h"
#include "game/net/records/CommonResponse.h"
#include "game/net/records/Shops.h"
#include "game/services/WebPopup.h"
#include "game/shop/ShopController.h"
#include "game/shop/ShopPopupScreen.h"
#include "game/shop/ShopTime.h"
#include "game/shop/ShopWindow.h"
#include "game/shop/confirm/ShopConfirmPopup.h"
#include "game/shop/consume/Currency.h"
#include "game/shop/medal/CharacterMedalListPanel.h"
#include "game/shop/payment/MobilePurchaseManager.h"
#include "game/widgets/button/SimpleButton.h"

REGISTER(ShopPopup);

namespace {

std::vector<CommonHeaderScreen::ComponentKind> PanelsOf(Define::Shop::ShopKind kind) {
  using enum CommonHeaderScreen::ComponentKind;
  switch (kind) {
    case Define::Shop::ShopKind::Sabbath:
      return {Jewel, PvpPt, QuestStamina, PvpStamina};
    case Define::Shop::ShopKind::Event:
      return {EventScore, Jewel, QuestStamina, PvpStamina};
    case Define::Shop::ShopKind::Team:
      return {TeamPt, Jewel, QuestStamina, PvpStamina};
    default:
      return {Jewel, QuestStamina, PvpStamina};
  }
}

std::vector<std::string> ProductIdsOf(const ShopGoodsList& list) {
  std::vector<std::string> ids;
  for (const ShopGoods& goods : list->ShopGoodsList) {
    // Goods without an item id are not sold through the store and need no registration.
    if (!goods->PaymentApiParameter->ItemId.empty()) ids.push_back(goods->PaymentApiParameter->ItemId);
  }
  return ids;
}

}  // namespace

void ShopPopup::OnInitialization() {
  GoodsListPopup::OnInitialization();
  InitializationUis({_commonHeaderScreen, _characterMedalListPanel});
  for (size_t i = 0; i < _guidelineButtons.size(); i++) {
    _guidelineButtons[i].Body->Initialization();
    _guidelineButtons[i].Body->OnEnabledClickAsObservable().Subscribe(*this, [=, this] { OpenGuideline(i); });
  }
  _characterMedalListPanel->SelectingCharacterKind.Changes().Subscribe(*this, [this] {
    // The selection can change while the popup is closed, when there is no list to show.
    if (!IsOpen()) return;
    ShowGoods();
    FinishedSetDataSubject.Next();
  });
}

ShopPopup& ShopPopup::SetShopKind(Define::Shop::ShopKind kind) {
  // The base goes first: IsMedalShop reads the kind it stores.
  GoodsListPopup::SetShopKind(kind);
  if (!IsMedalShop()) _commonHeaderScreen->SetPanelKindList(PanelsOf(kind));
  // The medal shop has the panel of characters in place of the common header, and a scroller
  // height to match.
  _commonHeaderScreen->ForceSetVisible(!IsMedalShop());
  _characterMedalListPanel->SetVisible(IsMedalShop());
  _scrollerTransform->SetHeight(IsMedalShop() ? _medalShopScrollerHeight : _defaultScrollerHeight);
  if (kind == Define::Shop::ShopKind::Point) {
    AnalyticsUtility::Track(Define::AnalyticsTrackEvent::Trigger::JewelShopTop);
  }
  return *this;
}

void ShopPopup::OnHide() {
  GoodsListPopup::OnHide();
  _updateCountDisposable.Clear();
  _paidJewelDisposable.Clear();
  _registration.Stop();
  // Otherwise a reload cut short by closing would let the next opening skip its registration.
  _isListRenewed = false;
}

void ShopPopup::SetData(const ShopGoodsList& list) {
  ShowGoods();
  _headerText->SetText(list->ShopTitle.empty() ? "ショップ" : list->ShopTitle);
  SetDeadline(list->EndDateTime);
  ShowPaidJewels(list);
  SetGuideLineButton(list);
  if (ShopKind() == Define::Shop::ShopKind::Point || ShopKind() == Define::Shop::ShopKind::StartDash) {
    std::vector<std::string> ids = ProductIdsOf(list);
    // The ids must match in order too; the same products in another order are registered again.
    bool isKnown = _itemIdInitializesed && ids == _itemIdList;
    // The exchange stands first, so the flag is used up by this list whatever the rest says. An
    // unconfirmed purchase forces a registration even with known ids, since that is what credits
    // it.
    if (!std::exchange(_isListRenewed, false) && (!isKnown || Common::MobilePurchase().HasUnconfirmedPurchase())) {
      _registration.Stop();
      _registration = engine::Start(*this, RegisterProducts(ids));
      // No signal yet: a popup that is still closed stays so until RegisterProducts is through.
      return;
    }
  }
  FinishedSetDataSubject.Next();
}

void ShopPopup::ShowPaidJewels(const ShopGoodsList& list) {
  bool takesPaidOnes = std::ranges::any_of(list->ShopGoodsList, [](const ShopGoods& goods) {
    // Looks at all prices of the goods, not just the first, which the cell shows.
    return std::ranges::any_of(goods->ConsumeMoukoList, [](const auto& price) {
      return price->ConsumeMoukoKind == Define::Mouko::Kind::Jewel &&
             price->ConsumeMoukoId == Define::Payment::PaymentJewelMoukoId;
    });
  });
  _paidJewelObject->SetActive(takesPaidOnes);
  // Follows the player's jewels, so the count stays right after a purchase while the popup is
  // open.
  _paidJewelDisposable.Subscribe(Common::Data().User().Jewel, *this, [this](const auto& jewels) {
    _paidJewelText->SetText(std::to_string(jewels->PaymentJewel));
  });
}

void ShopPopup::ShowGoods() {
  // A copy, since the medal shop erases from it; the shared list must stay whole for the next
  // character chosen.
  std::vector<ShopGoods> goodsList = CurrentList()->ShopGoodsList;
  if (IsMedalShop()) {
    std::erase_if(goodsList, [this](const ShopGoods& goods) {
      // Medal goods belong to the character whose medal their first price asks for. Those without
      // a price belong to none and are dropped.
      return goods->ConsumeMoukoList.empty() ||
             Converter::Shop::GetCharacterKind(goods->ConsumeMoukoList.front()->ConsumeMoukoId) !=
                 _characterMedalListPanel->SelectingCharacterKind.Value();
    });
    _characterMedalListPanel->Refresh();
  }
  SetGoods(goodsList);
}

engine::Routine ShopPopup::RegisterProducts(std::vector<std::string> itemIdList) {
  // Cleared before the first wait, so that a registration that fails or is stopped midway is made
  // again with the next list.
  _itemIdInitializesed = false;
  // What is being paid, when the day turns, comes to its end first.
  co_await engine::Until([this] { return !IsBusy(); });
  std::optional<bool> hasCredited;
  try {
    // Lives only inside the try block, so the indicator is gone before any message appears.
    Hold indicator = Hold::Indicator();
    hasCredited = co_await Common::MobilePurchase().Initialize(itemIdList);
  } catch (const Purchase::PurchaseException&) {
    Common::PopUp().Info("商品情報の初期化に失敗しました。", {*this, [this] { Hide(); }}).Show();
    co_return;
  }
  _itemIdInitializesed = true;
  _itemIdList = itemIdList;
  // No value counts like false: nothing was credited, and the goods already set can be shown.
  if (hasCredited != true) {
    FinishedSetDataSubject.Next();
    co_return;
  }
  co_await Common::PopUp().Info("未処理だった購入情報を反映しました。").ShowAndWait();
  // What was credited may be sold out by now.
  _isListRenewed = true;
  ShopWindow::Of(*this).ShopController().ReloadShopGoodsList().OnFailed(*this, [this] { Hide(); });
}

// What was bought in the last moment is told first: all messages share a popup.
bool ShopPopup::IsBusy() const {
  // Covers both the payment and the shared info popup, whose message would be replaced by the next
  // one.
  return ShopWindow::Of(*this).ShopPopupScreen().ShopConfirmPopup->IsPaying() ||
         Common::PopUp().CommonPopUp()->InfoPopUp->SceneObject()->IsActive();
}

void ShopPopup::SetDeadline(const std::string& deadlineTime) {
  std::optional<engine::DateTime> deadline = engine::DateTime::Parse(deadlineTime);
  _deadlineTextObject->SetActive(deadline.has_value());
  // The last list's deadline must not go off under the new one, even if the new one has none.
  _updateCountDisposable.Clear();
  if (!deadline) return;
  _deadlineText->SetText(DeadlineText::Until(deadlineTime));
  auto isFree = [this] { return !IsBusy(); };
  // When time is up it still waits for the first frame in which nothing is being paid and no
  // message stands, so the error does not cut in. Closing it reloads the window.
  auto end = ShopTime::TimeUp(*deadline).Then([=] { return engine::EveryFrame().Where(isFree).First(); });
  _updateCountDisposable.Subscribe(
      end, *this, [] { Common::PopUp().Error(Define::Shop::TimeUpText, [] { Common::Window().Reload(); }).Show(); });
}

void ShopPopup::SetGuideLineButton(const ShopGoodsList& list) {
  auto& pages = list->GuidelinesButtonList;
  for (size_t i = 0; i < _guidelineButtons.size(); i++) {
    // Buttons beyond the pages sent, or whose page has no description, are hidden: with 3 buttons
    // and 2 full pages the third goes.
    bool hasPage = i < pages.size() && !pages[i]->Description.empty();
    if (hasPage) _guidelineButtons[i].ButtonText->SetText(pages[i]->ButtonName);
    _guidelineButtons[i].Body->SetVisible(hasPage);
  }
}

void ShopPopup::OpenGuideline(size_t index) {
  // Reads the list of the moment of the click, not the one the button was set up with.
  auto& page = CurrentList()->GuidelinesButtonList.at(index);
  Common::PopUp().WebWithHtml(page->Description).SetHeader(page->HeaderTitle).Show();
}
