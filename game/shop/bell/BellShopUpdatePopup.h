#pragma once
#include "game/framework/popup/PopUp.h"
#include "game/shop/fwd.h"

class JewelPanel;

// Offers a new list of the bell shop before its time.
class BellShopUpdatePopup : public PopUp {
public:
  void OnInitialization() override;
  void OnShow() override;
  // From the present list.
  BellShopUpdatePopup& SetData();

private:
  void Confirm();

  engine::Ref<SimpleButton> _jewelButton;
  engine::Ref<engine::TextGraphic> _infoText;
  engine::Ref<engine::TextGraphic> _updateText;
  engine::Ref<JewelPanel> _jewelPanel;
  ShopPrice _consumeData;
  FIELDS_ON(PopUp, _jewelButton, _infoText, _updateText, _jewelPanel)
};
