#pragma once
#include <cstddef>
#include <vector>

namespace engine {

// A value over time through its keys, with the slopes that they have there.
class Curve {
public:
  struct Key {
    float Time = 0, Value = 0;
    float In = 0, Out = 0;  // slopes before and behind the key; an infinite one holds the earlier value
    bool IsSmooth = false;  // the slopes follow the neighbouring keys
    bool operator==(const Key&) const = default;
  };

  Curve() = default;
  explicit Curve(const std::vector<Key>& keys);
  static Curve Linear(float startTime, float startValue, float endTime, float endValue);
  // Without slope at both ends.
  static Curve EaseInOut(float startTime, float startValue, float endTime, float endValue);

  // Holds its end values; 0 without keys.
  float At(float time) const;
  // Keys stay in the order of time; a key at the time of another takes its place.
  void AddKey(const Key& key);
  void AddKey(float time, float value) { AddKey({time, value, 0, 0, true}); }
  const std::vector<Key>& Keys() const { return _keys; }
  bool operator==(const Curve&) const = default;

private:
  void Smooth(size_t index);
  std::vector<Key> _keys;
};

}  // namespace engine
