#pragma once
#include "game/framework/popup/PopUp.h"
#include "game/shop/goods/ShopGoodsCellData.h"

// Goods in detail, and the way to buy them: for a currency of the game, or in the store.
class ShopConfirmPopup : public PopUp {
public:
  struct TextMaster {
    const char* ConsumeMoukoConfirm;
    const char* ConsumeItemName;
    const char* MainString;
    const char* HeaderText;
    const char* PurchaseButtonText;
    const char* ConfirmPopupText;
  };
  // The floating shops exchange, all others sell.
  static const TextMaster& GetTextMaster(Define::Shop::ShopKind shopKind);

  void OnInitialization() override;
  void OnShow() override;

  ShopConfirmPopup& SetData(int amount, const ShopGoodsCellData& goods);
  // For money: from the first check to the credit.
  bool IsPaying() const { return _payment.IsRunning(); }

private:
  void ShowPicture();
  void OnClickPurchase();
  // Tells the player so, if they are.
  bool IsSoldOut() const;
  void PurchaseByItem();
  engine::Routine PurchaseByVexaPoint();
  engine::Routine ExecutePayment();

  engine::Ref<ImageLoader> _16x9ItemThumbnail;
  engine::Ref<ImageLoader> _1x1ItemThumbnail;
  engine::Ref<engine::SceneObject> _soldOutObject;
  engine::Ref<SimpleButton> _purchaseButton;
  engine::Ref<engine::TextGraphic> _purchaseButtonText;
  engine::Ref<engine::TextGraphic> _headerText;
  engine::Ref<engine::TextGraphic> _goodsNameText;
  engine::Ref<engine::TextGraphic> _descriptionText;
  engine::Ref<ShopGoodsTerms> _terms;
  engine::Ref<ShopGiftReceivePanel> _shopGiftReceivePanel;
  engine::Ref<ShopConfirmPopupScroller> _scroller;
  ShopGoodsCellData _goodsData;
  int _amount = 0;
  engine::Run _payment;
  FIELDS_ON(PopUp, _16x9ItemThumbnail, _1x1ItemThumbnail, _soldOutObject, _purchaseButton, _purchaseButtonText,
            _headerText, _goodsNameText, _descriptionText, _terms, _shopGiftReceivePanel, _scroller)
};
