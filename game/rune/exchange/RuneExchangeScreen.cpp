/*
 * Initialises the rune grid and the detail panel, with this screen as their parent.
 */
#include "game/rune/exchange/RuneExchangeScreen.h"

#include "game/rune/exchange/RuneExchangeDetailPanel.h"
#include "game/rune/grid/RuneThumbnailPanel.h"

REGISTER(RuneExchangeScreen);

void RuneExchangeScreen::OnInitialization() {
  SetParentAndRootAndInitializationUis(*this, {_runeThumbnailPanel, _runeDetailPanel});
}
