#pragma once
#include "tools/characters/motion/Posture.h"

// How each one stands with her wand.
namespace characters::stances {

extern const Posture Waving, Heartfelt, Cheering, Proud, Friendly, Gentle, Stargazing, Curtsying, Fluttering, Daring,
    Conducting, Scouting, Prowling;

}  // namespace characters::stances
