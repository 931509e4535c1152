#pragma once
#include "game/framework/popup/PopUp.h"
#include "game/shop/ShopApi.h"
#include "game/shop/fwd.h"

// What the popups of all shops share. Show asks for the goods, and the popup appears when a subclass has shown them and
// said so by FinishedSetDataSubject. Without an answer it leaves the stack again.
class GoodsListPopup : public PopUp {
public:
  // Who stands beside the goods, as at the shop's entrance.
  struct Keeper {
    Define::Shop::ShopKind Kind{};
    engine::Ref<engine::Sprite> Picture;
    std::string Words;
    FIELDS(Kind, Picture, Words)
  };

  using PopUp::Hide;
  using PopUp::Show;
  void OnInitialization() override;
  void Show() override;
  void Hide() override;
  void OnHide() override;

  GoodsListPopup& SetShopId(const std::string& id);
  virtual GoodsListPopup& SetShopKind(Define::Shop::ShopKind kind);
  // What is bought, is bought in this shop.
  void BecomeCurrent();
  // Also while it waits for its goods.
  bool IsOpen() const { return _listDisposable.IsActive(); }
  ShopApi::ListCall AskForGoods();

protected:
  // Each list that comes while it is open.
  virtual void SetData(const ShopGoodsList& list) = 0;
  void SetGoods(const std::vector<ShopGoods>& goodsList);
  const ShopGoodsList& CurrentList() const;
  Define::Shop::ShopKind ShopKind() const { return _shopKind; }

  engine::Ref<ShopGoodsGridScroller> _goodsScroller;

private:
  void ShowKeeper();

  engine::Ref<engine::Image> _keeperImage;
  engine::Ref<engine::TextGraphic> _keeperText;
  std::vector<Keeper> _keepers;  // the first also keeps shops that have none
  Define::Shop::ShopKind _shopKind{};
  std::string _shopId;
  engine::SubscriptionSlot _listDisposable;
  engine::SubscriptionSlot _openingDisposable;
  FIELDS_ON(PopUp, _goodsScroller, _keeperImage, _keeperText, _keepers)
};
