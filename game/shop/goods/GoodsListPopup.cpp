/*
 * Opens a shop popup in two steps. Show makes the shop current, subscribes to the goods list of
 * its kind and sends the request; a subclass's SetData then fills the grid through SetGoods and
 * signals FinishedSetDataSubject, at which the popup appears. Id and kind must be set before Show,
 * as the subscription and the request both read them.
 */
#include "game/shop/goods/GoodsListPopup.h"

#include "engine/text/TextGraphic.h"
#include "engine/ui/Image.h"
#include "game/net/records/Shops.h"
#include "game/shop/ShopController.h"
#include "game/shop/ShopData.h"
#include "game/shop/ShopWindow.h"
#include "game/shop/goods/ShopGoodsGridScroller.h"

void GoodsListPopup::OnInitialization() { SetParentAndRootAndInitializationUis(*this, {_goodsScroller}); }

GoodsListPopup& GoodsListPopup::SetShopId(const std::string& id) {
  _shopId = id;
  return *this;
}

GoodsListPopup& GoodsListPopup::SetShopKind(Define::Shop::ShopKind kind) {
  _shopKind = kind;
  _goodsScroller->SetKind(kind);
  ShowKeeper();
  return *this;
}

void GoodsListPopup::ShowKeeper() {
  // A kind without a keeper of its own gets the first, so _keepers must hold at least one.
  auto own = std::ranges::find(_keepers, _shopKind, &Keeper::Kind);
  const Keeper& keeper = own == _keepers.end() ? _keepers.front() : *own;
  _keeperImage->SetSprite(keeper.Picture);
  _keeperText->SetText(keeper.Words);
}

void GoodsListPopup::BecomeCurrent() {
  ShopData& data = ShopWindow::Of(*this).ShopData();
  data.CurrentShopId = _shopId;
  data.CurrentShopKind = _shopKind;
}

ShopApi::ListCall GoodsListPopup::AskForGoods() {
  return ShopWindow::Of(*this).ShopController().GetShopGoodsList(_shopKind, _shopId);
}

void GoodsListPopup::Show() {
  BecomeCurrent();
  _goodsScroller->Show();
  _listDisposable.Subscribe(ShopWindow::Of(*this).ShopData().GoodsListOf(_shopKind).Changes(), *this,
                            [this](const ShopGoodsList& list) { SetData(list); });
  // Subscribed before the request goes out, so that the signal cannot be missed. First() lets
  // later lists refresh the goods without opening the popup again.
  _openingDisposable.Subscribe(FinishedSetDataObservable().First(), *this, [this] { PopUp::Show(); });
  AskForGoods().OnFailed(*this, [this] { CorvaneBehaviour::Hide(); });
}

void GoodsListPopup::Hide() {
  // Cleared first, or goods that arrive late would still open a popup that was closed while it
  // waited.
  _openingDisposable.Clear();
  if (SceneObject()->IsActiveSelf()) {
    PopUp::Hide();
  } else {
    CorvaneBehaviour::Hide();
  }
}

void GoodsListPopup::OnHide() {
  _listDisposable.Clear();
  _openingDisposable.Clear();
  _goodsScroller->Hide();
}

const ShopGoodsList& GoodsListPopup::CurrentList() const {
  return ShopWindow::Of(*this).ShopData().GoodsListOf(_shopKind).Value();
}

void GoodsListPopup::SetGoods(const std::vector<ShopGoods>& goodsList) {
  std::vector<ShopGoodsCellData> cells;
  for (const ShopGoods& goods : goodsList) cells.push_back({goods, _shopKind});
  _goodsScroller->SetData(std::move(cells));
}
