/*
 * Fills an inventory cell with an item's name, amount and picture, and keeps the item and its
 * index.
 */
#include "game/services/inventory/InventoryCell.h"

#include "engine/text/TextGraphic.h"
#include "game/core/define/Mouko.h"
#include "game/net/records/Common.h"
#include "game/widgets/item/ClientMoukoCell.h"

REGISTER(InventoryCell);

void InventoryCell::SetData(int index, const engine::Rec<CorvaneServer::CommonItemResponse>& item) {
  ItemData = item;
  Index = index;
  _nameText->SetText(item->Name);
  _countText->SetText(std::to_string(item->Amount));
  // The inner cell is optional; without it only the two texts are filled.
  if (!_clientMoukoCell) return;
  _clientMoukoCell->Initialization();
  _clientMoukoCell->SetMouko(Define::ToMouko(item));
  // The amount already stands in _countText, so the inner cell does not show it a second time.
  _clientMoukoCell->SetDisableAmountText(true);
  _clientMoukoCell->Show();
}
