#pragma once
#include <span>

#include "game/framework/fwd.h"
#include "game/shop/goods/ShopGoodsCellData.h"
#include "game/widgets/list/CorvaneCellViewBase.h"

class ShopGoodsRowCell : public CorvaneCellViewBase {
public:
  std::vector<engine::Ref<ShopGoodsColumnCell>> ColumnCells;  // from the left

  // Shows the first of these, as many as it has cells.
  void SetData(std::span<const ShopGoodsCellData> list, CorvaneBehaviour& owner);
  FIELDS_ON(CorvaneCellViewBase, ColumnCells)
};
