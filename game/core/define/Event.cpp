/*
 * Decides from the remaining counts of a box's items whether the box may be reset.
 */
#include "game/core/define/Event.h"

#include <algorithm>

#include "game/net/records/Events.h"

namespace Define {

// If at least one item has CanResetItem set, only such items must be used up; otherwise every item
// must be. With a flagged item at 0 left and an unflagged one at 5 the result is true, but with no
// flags the 5 makes it false. An empty list gives true, since all_of holds for no elements.
bool IsResettable(const engine::Rec<CorvaneServer::BoxGachaEventLineupResponse>& lineup) {
  auto& items = lineup->BoxItemList;
  auto counts = [](auto& item) { return item->CanResetItem; };
  bool onlyThose = std::any_of(items.begin(), items.end(), counts);
  return std::all_of(items.begin(), items.end(),
                     [&](auto& item) { return (onlyThose && !counts(item)) || item->RemainCount == 0; });
}

}  // namespace Define
