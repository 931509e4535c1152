/*
 * Passes initialization, showing and hiding on to the nested item cell, and writes the item's name
 * and amount beside it.
 */
#include "game/shop/confirm/ShopGiftReceiveCell.h"

#include "engine/text/TextGraphic.h"
#include "game/core/define/Basics.h"
#include "game/widgets/item/ClientMoukoCell.h"

REGISTER(ShopGiftReceiveCell);

void ShopGiftReceiveCell::OnInitialization() { _moukoCell->Initialization(); }
void ShopGiftReceiveCell::OnShow() { _moukoCell->Show(); }
void ShopGiftReceiveCell::OnHide() { _moukoCell->Hide(); }

void ShopGiftReceiveCell::SetData(const ClientMouko& mouko) {
  _moukoCell->SetMouko(mouko);
  // An amount of 3 is written as the name, a space, the cross and 3.
  _itemText->SetText(mouko.Name + Define::Space + Define::Cross + std::to_string(mouko.Amount));
}
