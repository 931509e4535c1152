#pragma once
#include <vector>

#include "engine/files/DateTime.h"
#include "server/core/tables/Thing.h"

// What the player owns, of every kind. All of these refuse a thing that the catalogue does not have.
namespace server {

// What does not fit goes to the gift box, and the record says IsGifted. Refuses an amount below 0; 0 gives nothing.
Rec<CommonItemResponse> Grant(Call& call, const Thing& thing);
std::vector<Rec<CommonItemResponse>> Grant(Call& call, const std::vector<Thing>& things);
// Whether Grant would need no gift.
bool Fits(Call& call, const Thing& thing);

// Refuses too little and an amount below 1. Cards and runes leave by RemoveCard and RemoveRune.
void Spend(Call& call, const Thing& thing);
// How many could pay a price in that thing, whatever its amount: for Things::Jewels the free and the paid ones.
int Owned(Call& call, const Thing& thing);

// A reward or a price.
Rec<CommonItemResponse> Describe(const Catalogue& catalogue, const Thing& thing);
std::vector<Rec<CommonItemResponse>> Describe(const Catalogue& catalogue, const std::vector<Thing>& things);
// With the amount that the player owns; of a whole kind also those at 0.
Rec<CommonItemResponse> DescribeOwned(Call& call, const Thing& thing);
std::vector<Rec<CommonItemResponse>> DescribeOwned(Call& call, std::string_view kind);

// One purchase of jewels. The oldest is spent first, and goes with its last jewel.
struct JewelLot {
  int Rest = 0, Bought = 0;
  engine::DateTime Time;
  FIELDS(Rest, Bought, Time)
};
const std::vector<JewelLot>& PaidJewelLots(Call& call);

}  // namespace server
