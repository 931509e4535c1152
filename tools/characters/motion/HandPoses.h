#pragma once
#include <string>
#include <vector>

#include "tools/characters/shaping/Shaping.h"

namespace characters {

// In degrees, the same for both hands.
struct HandPose {
  struct Finger {
    float Bend = 0;    // of each joint
    float Spread = 0;  // towards the thumb

    // As the engine turns its first joint, and the two others.
    Vec3 First() const { return {0, Spread, Bend}; }
    Vec2 SecondThird() const { return {Bend, Bend}; }
  };
  std::string Name;
  Finger Fingers[5];  // the thumb first
};

// The first is that of rest.
inline const std::vector<HandPose>& HandPoses() {
  constexpr HandPose::Finger curled{68}, tucked{34, -38};
  static const std::vector<HandPose> poses{
      {"Default", {{5}, {10}, {15}, {19}, {23}}},         {"Open", {{0, 14}, {0, 9}, {0, 3}, {0, -3}, {0, -10}}},
      {"Fist", {tucked, curled, curled, curled, curled}}, {"Grip", {{22, -20}, {48}, {52}, {54}, {56}}},
      {"Point", {tucked, {0}, curled, curled, curled}},   {"Peace", {tucked, {0, 12}, {0, -14}, curled, curled}}};
  return poses;
}

}  // namespace characters
