/*
 * Shortens a list of granted things by adding up the amounts of equal ones.
 */
#include "server/core/player/SumUp.h"

#include <algorithm>

namespace server {

std::vector<Rec<CommonItemResponse>> SumUp(const std::vector<Rec<CommonItemResponse>>& granted) {
  std::vector<Rec<CommonItemResponse>> sums;
  for (auto& item : granted) {
    auto sum = std::ranges::find_if(sums, [&](auto& other) {
      return other->MoukoKind == item->MoukoKind && other->MoukoId == item->MoukoId &&
             other->IsGifted == item->IsGifted;
    });
    // Entries of 3 and 2 become one of 5. An item with card or rune details gets its own entry
    // even if an equal one stands there.
    if (sum == sums.end() || item->CardDetail.Has() || item->RuneDetail.Has()) {
      sums.push_back(Rec<CommonItemResponse>::New(*item));
    } else {
      sum->Edit().Amount += item->Amount;
    }
  }
  return sums;
}

}  // namespace server
