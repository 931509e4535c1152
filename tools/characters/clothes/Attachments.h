#pragma once
#include "tools/characters/cast/Costume.h"
#include "tools/characters/things/Piece.h"

namespace characters {

// On a bone of the body.
Piece MakeAttachment(Attachment kind, Emblem emblem);

}  // namespace characters
