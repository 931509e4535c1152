/*
 * Draws one slot of a unit in the deck view and, when tapped, opens that unit in the popup screen.
 */
#include "game/card/deck/unit/UnitCardThumbnail.h"

#include "game/card/deck/DeckPopupScreen.h"
#include "game/card/deck/IDeckWindow.h"
#include "game/net/records/Decks.h"
#include "game/widgets/button/ToggleButton.h"

REGISTER(UnitCardThumbnail);

void UnitCardThumbnail::OnInitialization() {
  UnitCardViewBase::OnInitialization();
  OpenDetailOnLongTap(*Toggle);
  Toggle->OnEnabledClickAsObservable().Subscribe(*this,
                                                 [this] { DeckWindow().DeckPopupScreen()->OpenUnit(UnitNumber); });
}

void UnitCardThumbnail::SetUnit(const UnitRecord& unit) {
  // The tap reads this number later, so it follows the unit shown last.
  UnitNumber = unit->UnitNumber;
  ShowSlotOf(unit);
}
