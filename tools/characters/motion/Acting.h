#pragma once
#include "tools/characters/motion/Motion.h"
#include "tools/characters/motion/Posture.h"

// What the motions of people are put together from.
namespace characters {

using Postures = Keys<Posture>;
using Moves = std::vector<Postures::Key>;

inline constexpr float Ankle = 0.13f;  // above the floor

// Moves the feet of a key to where she has hers, so that they don't slide when a motion begins.
Posture Standing(const Posture& stance, Posture key);
// On her toes, or above the floor.
Posture Risen(Posture posture, float height);
// From one stance through the keys into another, which is reached at that time.
Postures Through(const Posture& from, Moves keys, const Postures::Key& to);
// She shifts her weight and looks about a little; `width` 1 is calm.
Postures Swaying(const Posture& stance, float length, float width = 1);

// With her breath, and a head that follows the body.
Motion Played(const std::string& name, const Postures& keys);
// One turn, 0…1, of a loop.
Motion Looped(const std::string& name, float length, const std::function<Posture(float turn)>& posture);

}  // namespace characters
