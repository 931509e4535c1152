#pragma once
#include "game/framework/component/CorvaneBehaviour.h"
#include "game/shop/goods/ShopGoodsCellData.h"
#include "game/widgets/fwd.h"

class RuneToolTip;

// Goods in the grid. Its button is never disabled: what it opens says why they cannot be had.
class ShopGoodsColumnCell : public CorvaneBehaviour {
public:
  void OnInitialization() override;

  // Shows the cell; without goods, their id or their price it hides.
  void SetData(const ShopGoodsCellData& cellData);

private:
  void ShowPicture();
  void OnClickPurchase();

  engine::Ref<ImageLoader> _icon;
  engine::Ref<engine::TextGraphic> _nameText;
  engine::Ref<engine::TextGraphic> _amountText;
  engine::Ref<SimpleButton> _purchaseButton;
  engine::Ref<ShopGoodsTerms> _terms;
  engine::Ref<engine::SceneObject> _soldOutObject;
  engine::Ref<engine::SceneObject> _lockIconObject;
  engine::Ref<RuneToolTip> _runeToolTip;
  ShopGoodsCellData _cellData;
  FIELDS_ON(CorvaneBehaviour, _icon, _nameText, _amountText, _purchaseButton, _terms, _soldOutObject, _lockIconObject,
            _runeToolTip)
};
