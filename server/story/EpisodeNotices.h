#pragma once
#include "server/core/fwd.h"

// A notice of an opened episode blocks all later ones until a screen plays it, and each kind has one such screen. So a
// bond's goes out only with a battle's result, a dress's only with a level up, and a character's only with a draw.
namespace server {

// Grants it, and announces its character when she is new.
Rec<CommonItemResponse> GrantDrawnCard(Call& call, int cardId);

}  // namespace server
