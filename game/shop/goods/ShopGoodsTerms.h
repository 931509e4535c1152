/*
 * Declares the block of selling terms as a component of its own, so that a cell and a confirmation
 * show the same goods alike. One SetData call fills all of it.
 */
#pragma once
#include "game/framework/component/ComponentUiBase.h"
#include "game/shop/goods/ShopGoodsCellData.h"
#include "game/widgets/fwd.h"

// Catchphrase, limit, price and discount of goods, in their cell and in the confirmation.
class ShopGoodsTerms : public ComponentUiBase {
public:
  void OnInitialization() override;
  void SetData(const ShopGoodsCellData& cellData);
  // Lasts until the next SetData, which may show the limit again.
  void HideLimit();

private:
  void ShowLimit(const ShopGoodsCellData& cellData);
  void ShowPrice(const ShopGoodsCellData& cellData);

  engine::Ref<ShopButtonText> _termText;
  engine::Ref<engine::SceneObject> _limitObject;
  engine::Ref<engine::TextGraphic> _limitKindText;
  // How many may still be bought, while _limitKindText states the whole limit.
  engine::Ref<ShopButtonText> _limitCountText;
  engine::Ref<ImageLoader> _currencyIcon;
  engine::Ref<ShopButtonText> _consumeAmountText;
  engine::Ref<engine::TextGraphic> _currencyVexaPt;  // the unit of money
  // The price before the discount, shown only when there is a discount text.
  engine::Ref<engine::TextGraphic> _originConsumeAmountText;
  engine::Ref<engine::SceneObject> _discountPercentObject;
  engine::Ref<engine::TextGraphic> _discountPercent;
  FIELDS_ON(ComponentUiBase, _termText, _limitObject, _limitKindText, _limitCountText, _currencyIcon,
            _consumeAmountText, _currencyVexaPt, _originConsumeAmountText, _discountPercentObject, _discountPercent)
};
