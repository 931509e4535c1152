#pragma once
#include <vector>

#include "game/net/records/Quests.h"
#include "server/core/fwd.h"

namespace server {

struct Encounter;

// Three decks, from the rarest cards to those that most players have. Each has, for every role, the character whose
// element fares best against these enemies.
std::vector<Rec<QuestSelectorRecommendDeckResponse>> RecommendDecks(Call& call, const Encounter& encounter);

// In a list of other people's cards.
bool OwnsCard(Call& call, int cardId);

}  // namespace server
