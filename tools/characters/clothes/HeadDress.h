#pragma once
#include "tools/characters/cast/Costume.h"
#include "tools/characters/things/Piece.h"

// Places count from the middle of the head.
namespace characters {

// On an anchor of the hair.
Piece MakeHeadDress(HeadDress kind, Emblem emblem);
// What the ex look wears: sleep drifts over her head. It stands in the head's joint.
Piece MakeDrowsiness();

// On the hair, looking out of the head.
Mat4 OnHead(float azimuth, float elevation, float above, float roll);

}  // namespace characters
