/*
 * Keeps keys sorted by time and blends between the two around a moment with a cubic that meets
 * their values and slopes. Keys enter through AddKey, which also renews the slopes of smooth keys
 * nearby, so that At only reads.
 */
#include "engine/math/Curve.h"

#include <algorithm>
#include <cmath>

namespace engine {

namespace {

float Slope(const Curve::Key& from, const Curve::Key& to) { return (to.Value - from.Value) / (to.Time - from.Time); }

}  // namespace

Curve::Curve(const std::vector<Key>& keys) {
  for (const Key& key : keys) AddKey(key);
}

Curve Curve::Linear(float startTime, float startValue, float endTime, float endValue) {
  Curve curve;
  curve.AddKey(startTime, startValue);
  curve.AddKey(endTime, endValue);
  return curve;
}

Curve Curve::EaseInOut(float startTime, float startValue, float endTime, float endValue) {
  return Curve({{startTime, startValue}, {endTime, endValue}});
}

float Curve::At(float time) const {
  if (_keys.empty()) return 0;
  auto next = std::upper_bound(_keys.begin(), _keys.end(), time, [](float t, const Key& key) { return t < key.Time; });
  if (next == _keys.begin()) return next->Value;
  const Key& from = next[-1];
  // An infinite slope times 0 would give not-a-number, so steps are settled before the cubic.
  if (next == _keys.end() || !std::isfinite(from.Out) || !std::isfinite(next->In)) return from.Value;

  float length = next->Time - from.Time, t = (time - from.Time) / length, rest = 1 - t;
  // Linear(1, 10, 3, 20) has slopes of 5. At 1.5, t is 0.25: 10 + 1.5625 + 0.9375 = 12.5.
  return from.Value + (next->Value - from.Value) * t * t * (3 - 2 * t) +
         (from.Out * rest - next->In * t) * t * rest * length;
}

void Curve::AddKey(const Key& key) {
  auto place = std::lower_bound(_keys.begin(), _keys.end(), key.Time, [](const Key& k, float t) { return k.Time < t; });
  if (place != _keys.end() && place->Time == key.Time) {
    *place = key;
  } else {
    place = _keys.insert(place, key);
  }
  size_t index = place - _keys.begin();
  // A smooth slope depends on both neighbours, so the keys on either side change too.
  for (size_t i = index ? index - 1 : 0; i <= index + 1 && i < _keys.size(); i++) Smooth(i);
}

void Curve::Smooth(size_t index) {
  Key& key = _keys[index];
  if (!key.IsSmooth) return;
  const Key& before = _keys[index ? index - 1 : 0];
  const Key& after = _keys[std::min(index + 1, _keys.size() - 1)];
  // An end key uses its only neighbour; a lone key would divide 0 by 0.
  key.In = key.Out = &before == &after ? 0 : Slope(before, after);
}

}  // namespace engine
