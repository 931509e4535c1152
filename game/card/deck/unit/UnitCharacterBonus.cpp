/*
 * Switches the icon alone; the component around it stays as it is.
 */
#include "game/card/deck/unit/UnitCharacterBonus.h"

REGISTER(UnitCharacterBonus);

void UnitCharacterBonus::SetBonus(bool isEnabled) { _characterBonusIcon->SetActive(isEnabled); }
