#pragma once
#include <array>
#include <bit>
#include <functional>
#include <string>
#include <vector>

#include "engine/animation/MotionFile.h"
#include "tools/characters/shaping/Skeleton.h"

namespace characters {

// Those that stop begin and end in the pose, and at the point of the breath, in which the loop around them begins.
struct Motion {
  std::string Name;  // that of a loop ends in "_l", all others in "_o"
  float Length;
  std::function<std::vector<Joint>(float time)> Pose;  // by bone
};

// Thirty poses a second of all bones that don't swing by themselves. `above` is the way from the player to them.
engine::MotionData Sampled(const Motion& motion, const Skeleton& skeleton, const std::string& above = "Joint_root/");

// The numbers between which the ways are straight, and back. A kind of pose may have overloads.
template <class Pose>
Pose Straightened(Pose pose) {
  return pose;
}
template <class Pose>
Pose Unstraightened(Pose pose) {
  return pose;
}

// Poses at some moments and smooth ways between them, on which nothing swings beyond a key and all rests at both ends.
// A pose is a struct of nothing but floats.
template <class Pose>
class Keys {
public:
  struct Key {
    float Time;
    Pose Shown;
  };

  Keys(const std::vector<Key>& keys) : _length(keys.back().Time) {
    for (size_t i = 0; i < Numbers().size(); i++) {
      auto number = [&](const Key& key) { return std::bit_cast<Numbers>(Straightened(key.Shown))[i]; };
      std::vector<Vec2> points{{-1, number(keys.front())}};
      for (const Key& key : keys) points.emplace_back(key.Time, number(key));
      points.emplace_back(_length + 1, points.back().y);
      _profiles.emplace_back(std::move(points));
    }
  }

  float Length() const { return _length; }
  Pose At(float time) const {
    Numbers numbers;
    for (size_t i = 0; i < numbers.size(); i++) numbers[i] = _profiles[i](time);
    return Unstraightened(std::bit_cast<Pose>(numbers));
  }

private:
  using Numbers = std::array<float, sizeof(Pose) / sizeof(float)>;

  float _length;
  std::vector<Profile> _profiles;
};

// -1…1, in whole turns over the length and as near to that period as can be. `delay` is a part of a turn.
float Cycle(float time, float length, float period, float delay = 0);

}  // namespace characters
