/*
 * Shows one item of goods in the grid and opens the fitting popup on a click. SetData keeps a copy
 * of the data, which the click reads later, and leaves price, limit and discount to the terms
 * component. Cells are reused for other goods, so SetData sets each part anew, also those to be
 * switched off.
 */
#include "game/shop/goods/ShopGoodsColumnCell.h"

#include "engine/text/TextGraphic.h"
#include "game/core/define/Basics.h"
#include "game/framework/Common.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/net/records/Common.h"
#include "game/net/records/Runes.h"
#include "game/net/records/Shops.h"
#include "game/rune/info/RuneToolTip.h"
#include "game/shop/ShopPopupScreen.h"
#include "game/shop/ShopWindow.h"
#include "game/shop/bell/BellShopUnlockPopup.h"
#include "game/shop/confirm/ShopConfirmPopup.h"
#include "game/shop/goods/ShopGoodsTerms.h"
#include "game/widgets/button/SimpleButton.h"
#include "game/widgets/picture/ImageLoader.h"

REGISTER(ShopGoodsColumnCell);

void ShopGoodsColumnCell::OnInitialization() {
  ComponentUiBase::InitializationUis({_icon, _purchaseButton, _terms, _runeToolTip});
  _icon->SetAnimation(false).SetWhiteout(false);
  _purchaseButton->OnClickAsObservable().Subscribe(*this, [this] { OnClickPurchase(); });
}

void ShopGoodsColumnCell::SetData(const ShopGoodsCellData& cellData) {
  _cellData = cellData;
  const ShopGoods& goods = cellData.Data;
  // A row fills its spare cells with default data, which ends here.
  if (goods->ShopGoodsId.empty() || cellData.Price()->ConsumeMoukoId.empty()) return Hide();
  Show();
  _purchaseButton->Show();
  ShowPicture();
  // The goods' own amount goes first: with GoodsAmount 0 and a DisplayMouko amount of 5 the text
  // shows 5. If neither reaches 1 it stays empty.
  int amount = goods->GoodsAmount >= 1 ? goods->GoodsAmount : goods->DisplayMouko->Amount;
  _amountText->SetText(amount >= 1 ? Define::Cross + std::to_string(amount) : "");
  _soldOutObject->SetActive(goods->IsSoldOut);
  _terms->SetData(cellData);
  bool isRune = !goods->RuneDetail->RuneId.empty();
  _runeToolTip->SetEnabled(isRune);
  if (isRune) _runeToolTip->SetData(goods->RuneDetail);
}

void ShopGoodsColumnCell::ShowPicture() {
  bool isLocked = _cellData.IsLocked();
  _lockIconObject->SetActive(isLocked);
  _nameText->SetText(isLocked ? "" : _cellData.Data->GoodsName);
  _icon->SetVisible(!isLocked);
  if (!isLocked) _icon->Load(_cellData.Data->GoodsAssetName);
}

void ShopGoodsColumnCell::OnClickPurchase() {
  ShopPopupScreen& popUps = ShopWindow::Of(*this).ShopPopupScreen();
  // Goods that are not locked go to the confirmation whatever their state.
  if (!_cellData.IsLocked()) {
    Common::PopUp().Custom(popUps.ShopConfirmPopup).SetData(1, _cellData).Show();
  } else if (_cellData.State() == PurchaseButtonState::NotEnough) {
    popUps.ShowErrorPopup(_cellData.Price()->ConsumeMoukoKind);
  } else {
    Common::PopUp().Custom(popUps.BellShopUnlockPopup).SetData(*_cellData.Data->ItemSlot).Show();
  }
}
