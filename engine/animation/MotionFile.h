#pragma once
#include <string>
#include <string_view>
#include <vector>

#include "engine/math/Vectors.h"

namespace engine {

// Local values at even steps from the first moment of the motion to its last. One value holds all the time; without any
// that side of the bone is left alone.
struct MotionBone {
  std::string Path;  // from the player's object, child by child
  std::vector<Vec3> Positions;
  std::vector<Quat> Rotations;
  std::vector<Vec3> Scales;
  bool operator==(const MotionBone&) const = default;
};

// How a body moves.
struct MotionData {
  enum class Ending : unsigned char { Stops, Loops, Holds };

  float Length = 0;  // seconds
  Ending End = Ending::Stops;
  std::vector<MotionBone> Bones;
  bool operator==(const MotionData&) const = default;
};

std::string WriteMotion(const MotionData& motion);
// Throws ParseError for everything that is no sound motion.
MotionData ReadMotion(std::string_view bytes);

}  // namespace engine
