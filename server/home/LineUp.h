#pragma once
#include <vector>

#include "game/net/records/Home.h"
#include "server/core/fwd.h"

namespace server {

// Those of whom the player has had a card, by kind.
std::vector<CharacterKind> SelectableCharacters(Call& call);
// Today's stage and season, with those who stand at home, by position.
Rec<HomeSceneResponse> HomeSceneOf(Call& call);

}  // namespace server
