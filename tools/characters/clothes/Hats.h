#pragma once
#include "tools/characters/shaping/Emblems.h"
#include "tools/characters/things/Piece.h"

// Places count from the middle of the head.
namespace characters::hats {

void AddTopHat(Piece& hat, Emblem emblem);
void AddWitchHat(Piece& hat, Emblem emblem);
void AddBeret(Piece& hat, Emblem emblem);
void AddStrawHat(Piece& hat, Emblem emblem);
void AddCap(Piece& hat, Emblem emblem);
void AddNightCap(Piece& hat, Emblem emblem);
void AddBakersHat(Piece& hat, Emblem emblem);
void AddCrown(Piece& hat, Emblem emblem);

}  // namespace characters::hats
