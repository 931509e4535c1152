/*
 * Joins a grid of cards to its filter, and passes initialization and showing on to the two of
 * them.
 */
#include "game/home/room/RoomCardSelectPanel.h"

#include "game/card/filter/CardFilter.h"
#include "game/home/room/RoomCardSelectGridScroller.h"

REGISTER(RoomCardSelectPanel);

void RoomCardSelectPanel::OnInitialization() {
  SetParentAndRootAndInitializationUis(*this, {_cardGrid, _cardFilter});
  _cardGrid->AddFilter(_cardFilter);
}

void RoomCardSelectPanel::OnShow() { ShowUis({_cardFilter, _cardGrid}); }
