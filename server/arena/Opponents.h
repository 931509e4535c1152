#pragma once
#include "server/arena/ArenaCareer.h"

namespace server {

// The player's list, the strongest first and the mirror last. A new one is drawn when there is none, and when all are
// beaten: so a streak can outgrow a list.
const std::vector<ListedOpponent>& OpponentsOf(Call& call);

SabbathUserKind KindOfOpponent(const std::string& userId);
// Whose defence deck that opponent fights with: the mirror takes the player's own.
Call& DefenderOf(Call& call, const std::string& userId);
Rec<UserProfileResponse> DescribeOpponent(Call& call, const std::string& userId);
// With the main cards of a deck of the defender: always four units, an empty one with a card of zeros.
SabbathUserResponse DescribeDefence(Call& call, const std::string& userId, int deckNumber);

}  // namespace server
