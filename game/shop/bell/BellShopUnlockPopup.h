#pragma once
#include "game/framework/popup/PopUp.h"
#include "game/shop/fwd.h"

// Offers to open a locked place of the bell shop for good.
class BellShopUnlockPopup : public PopUp {
public:
  void OnInitialization() override;
  void OnShow() override;
  BellShopUnlockPopup& SetData(const CorvaneServer::ShopItemSlotResponse& slot);

private:
  void Confirm();

  engine::Ref<SimpleButton> _okButton;
  engine::Ref<engine::TextGraphic> _infoText;
  engine::Ref<CommonHeaderScreen> _commonHeaderScreen;
  ShopPrice _consumeData;
  std::string _slotId;
  FIELDS_ON(PopUp, _okButton, _infoText, _commonHeaderScreen)
};
