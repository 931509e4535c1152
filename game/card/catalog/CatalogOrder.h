#pragma once
#include "game/card/fwd.h"

// The rarest first, then by character and id.
void SortInCatalogOrder(CardCellDataList& cells);
