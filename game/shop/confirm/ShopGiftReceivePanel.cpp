/*
 * Builds one cell per item and replaces them all on each SetData.
 */
#include "game/shop/confirm/ShopGiftReceivePanel.h"

#include "game/core/define/Mouko.h"
#include "game/shop/confirm/ShopGiftReceiveCell.h"
#include "game/widgets/item/ClientMouko.h"

REGISTER(ShopGiftReceivePanel);

// Reaches only cells that already exist, so the panel has to be shown after SetData.
void ShopGiftReceivePanel::OnShow() {
  for (auto& cell : _cellList) cell->Show();
}

void ShopGiftReceivePanel::SetData(const std::vector<engine::Rec<CorvaneServer::CommonItemResponse>>& itemList) {
  // Empties the member first, so it never mixes old cells with new ones.
  for (auto& cell : std::exchange(_cellList, {})) {
    cell->Hide();  // gives up its place now
    cell->Close();
  }
  for (auto& item : itemList) {
    _cellList.emplace_back(AddCorvaneBehaviour(_cellTemplate, Transform()))->SetData(Define::ToMouko(item));
  }
}
