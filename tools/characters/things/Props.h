#pragma once
#include "tools/characters/cast/Colors.h"
#include "tools/characters/things/Piece.h"

namespace characters {

// A hand holds it at the origin, upright.
struct Prop {
  characters::Piece Piece;
  characters::Colors Colors;
};

std::vector<Prop> MakeProps();

}  // namespace characters
