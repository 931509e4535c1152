/*
 * Deals a row's goods to its cells from the left; cells left over get default data and hide.
 */
#include "game/shop/goods/ShopGoodsRowCell.h"

#include "game/shop/goods/ShopGoodsColumnCell.h"

REGISTER(ShopGoodsRowCell);

void ShopGoodsRowCell::SetData(std::span<const ShopGoodsCellData> list, CorvaneBehaviour& owner) {
  for (size_t i = 0; i < ColumnCells.size(); i++) {
    ColumnCells[i]->SetParentAndRoot(owner);
    ColumnCells[i]->Initialization();
    ColumnCells[i]->SetData(i < list.size() ? list[i] : ShopGoodsCellData());
  }
}
