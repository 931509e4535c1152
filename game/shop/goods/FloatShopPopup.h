#pragma once
#include "game/shop/goods/GoodsListPopup.h"

// A shop whose currency the header does not know: seals of the gacha, select tickets.
class FloatShopPopup : public GoodsListPopup {
public:
  void OnInitialization() override;
  void OnShow() override;

private:
  void SetData(const ShopGoodsList& list) override;

  engine::Ref<SimpleButton> _cautionButton;
  engine::Ref<ImageLoader> _ownMoukoIcon;
  engine::Ref<engine::TextGraphic> _ownMoukoAmount;
  engine::Ref<engine::TextGraphic> _endDateTimeText;
  engine::Ref<engine::TextGraphic> _headerText;
  engine::Ref<CommonToolTip> _ownItemToolTip;
  FIELDS_ON(GoodsListPopup, _cautionButton, _ownMoukoIcon, _ownMoukoAmount, _endDateTimeText, _headerText,
            _ownItemToolTip)
};
