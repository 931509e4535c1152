/*
 * Declares the cell that a row of the inventory grid fills through SetData.
 */
#pragma once
#include "game/framework/component/ComponentUiBase.h"
#include "game/net/records/fwd.h"
#include "game/widgets/fwd.h"

// An item with its name and amount.
class InventoryCell : public ComponentUiBase {
public:
  engine::Rec<CorvaneServer::CommonItemResponse> ItemData;
  int Index = 0;

  // The index is the item's place in the whole filtered list, not its column in the row.
  void SetData(int index, const engine::Rec<CorvaneServer::CommonItemResponse>& item);

private:
  engine::Ref<engine::TextGraphic> _nameText;
  engine::Ref<engine::TextGraphic> _countText;
  engine::Ref<ClientMoukoCell> _clientMoukoCell;  // may be missing
  FIELDS_ON(ComponentUiBase, _nameText, _countText, _clientMoukoCell)
};
