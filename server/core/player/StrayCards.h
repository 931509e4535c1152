#pragma once
#include <set>

#include "server/core/fwd.h"

// Dresses whose row is no longer in core/cards.csv. They are left out everywhere and wait, with all that they have,
// until a world is opened that has their row again.
namespace server {

// Adds the ids of the rows that they lack.
void SetCardsAside(Call& call, std::set<int>& missingRows);
// All of them, for conversions; SetCardsAside has to follow.
void TakeCardsBack(Call& call);

}  // namespace server
