/*
 * Extends the item cell with a card's name, element, role and rarity.
 */
#include "game/gacha/popup/GachaResultCell.h"

#include "engine/text/TextGraphic.h"
#include "game/card/parts/ElementIcon.h"
#include "game/card/parts/RoleIcon.h"
#include "game/net/records/Cards.h"
#include "game/widgets/item/RarityIcon.h"

REGISTER(GachaResultCell);

void GachaResultCell::OnInitialization() {
  ClientMoukoCell::OnInitialization();
  ComponentUiBase::InitializationUis({_elementIcon, _roleIcon, _aura});
}

// SetMouko has to come first: the name is read from the cell's Mouko, the icons from the card.
void GachaResultCell::SetCard(const CardRecord& card) {
  _nameText->SetText(Mouko.Name);
  _elementIcon->SetElement(card->Element);
  _roleIcon->SetRole(card->Role);
  _aura->SetRarity(card->Rarity);
  // The amount text of the item cell is switched off for a drawn card.
  SetDisableAmountText(true);
}
