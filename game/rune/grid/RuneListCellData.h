#pragma once
#include "game/net/records/Runes.h"
#include "game/rune/fwd.h"

// One rune of a grid, with the marks that its cell shows.
struct RuneListCellData {
  RuneRecord Rune;
  bool IsSelected = false;        // the one whose details are shown
  bool MultipleSelected = false;  // picked for the exchange
  bool Enabled = true;            // no card wears it
};
