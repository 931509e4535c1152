/*
 * Writes the selling terms of one item into its texts. SetData picks the catchphrase, then fills
 * limit and price, with the tone of each text showing whether something is sold out, too dear or
 * promoted. Everything is set on each call, so the component can be reused for other goods.
 */
#include "game/shop/goods/ShopGoodsTerms.h"

#include "game/core/StringExtensions.h"
#include "game/core/define/DisplayName.h"
#include "game/net/records/Shops.h"
#include "game/shop/consume/Currency.h"
#include "game/shop/goods/ShopButtonText.h"
#include "game/widgets/picture/ImageLoader.h"
#include "game/widgets/text/MarkText.h"

REGISTER(ShopGoodsTerms);

void ShopGoodsTerms::OnInitialization() {
  InitializationUis({_termText, _limitCountText, _currencyIcon, _consumeAmountText});
  _currencyIcon->SetAnimation(false).SetWhiteout(false);
  _currencyVexaPt->SetText(Define::Shop::MonetaryUnit);
}

void ShopGoodsTerms::SetData(const ShopGoodsCellData& cellData) {
  using enum ShopButtonText::Tone;
  const ShopGoods& goods = cellData.Data;
  // Sold-out goods without a text of their own keep their catchphrase.
  if (goods->IsSoldOut && !goods->SoldOutText.empty()) {
    _termText->SetText(goods->SoldOutText, Appeal);
  } else {
    _termText->SetText(goods->CatchphraseText, goods->IsAppeal ? Appeal : Default);
  }
  ShowLimit(cellData);
  ShowPrice(cellData);
}

void ShopGoodsTerms::ShowLimit(const ShopGoodsCellData& cellData) {
  using enum ShopButtonText::Tone;
  const ShopGoods& goods = cellData.Data;
  _limitObject->SetActive(goods->ShopResetKind != CorvaneServer::ShopGoodsResetKind::NoLimit);
  // The limit's name is a pattern: with a LimitCount of 3 its "{0}" becomes "3".
  _limitKindText->SetText(
      StringExtensions::Replace(Define::DisplayName(goods->ShopResetKind), "{0}", std::to_string(goods->LimitCount)));
  _limitCountText->SetText(std::to_string(goods->LeftLimitCount), goods->IsSoldOut ? Error : Default);
}

// Call it after SetData, which decides anew whether the limit is shown.
void ShopGoodsTerms::HideLimit() { _limitObject->SetActive(false); }

void ShopGoodsTerms::ShowPrice(const ShopGoodsCellData& cellData) {
  using enum ShopButtonText::Tone;
  ShopPrice price = cellData.Price();
  const std::string& discount = cellData.Data->DiscountText;
  // Being too dear goes before a discount, so a discounted price the player cannot pay still has
  // the error tone. Sold-out goods never get it, as State reports SoldOut first.
  bool isTooDear = cellData.State() == PurchaseButtonState::NotEnough;
  _consumeAmountText->SetText(std::to_string(price->ConsumeMoukoAmount), isTooDear          ? Error
                                                                         : discount.empty() ? Default
                                                                                            : Appeal);
  ShowMarkText(_discountPercentObject, _discountPercent, discount);
  // The old price stands only beside a discount; its text is filled either way.
  _originConsumeAmountText->SceneObject()->SetActive(!discount.empty());
  _originConsumeAmountText->SetText(std::to_string(price->UndiscountedConsumeMoukoAmount));

  bool isMoney = cellData.IsSoldForMoney();
  _currencyVexaPt->SceneObject()->SetActive(isMoney);
  _currencyIcon->SetVisible(!isMoney);
  // Money shows its unit in place of an icon, so there is nothing to load.
  if (isMoney) return;
  Currency::LoadSmallIcon(
      *_currencyIcon, Currency::IconOf(price->ConsumeMoukoKind, price->ConsumeMoukoId, price->ConsumeIconAssetName));
}
