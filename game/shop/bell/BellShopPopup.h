/*
 * Adds a renewal countdown, a renewal price and an explanation to the common popup with a list of
 * goods.
 */
#pragma once
#include "game/shop/goods/GoodsListPopup.h"

// The shop whose goods are drawn anew at a fixed time, or earlier for jewels.
class BellShopPopup : public GoodsListPopup {
public:
  void OnInitialization() override;
  void OnShow() override;
  void OnHide() override;

private:
  void SetData(const ShopGoodsList& list) override;
  void SetUpdatePrice(const CorvaneServer::ShopBellShopInfoResponse& info);
  // Takes the server's time as text.
  void SetUpdateTime(const std::string& endTime);
  void Expire();

  engine::Ref<CommonHeaderScreen> _commonHeaderScreen;
  engine::Ref<engine::TextGraphic> _updateTermText;
  engine::Ref<BadgeButton> _updateButton;
  engine::Ref<ImageLoader> _updateMoukoImage;
  engine::Ref<engine::TextGraphic> _updateAmountText;
  engine::Ref<SimpleButton> _explainButton;
  // Holds the running countdown; OnHide clears it, so Expire comes from an open popup.
  engine::SubscriptionSlot _updateCountDisposable;
  FIELDS_ON(GoodsListPopup, _commonHeaderScreen, _updateTermText, _updateButton, _updateMoukoImage, _updateAmountText,
            _explainButton)
};
