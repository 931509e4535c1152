/*
 * Sorts the keys once, then blends linearly between the two around a time.
 */
#include "engine/math/Gradient.h"

#include <algorithm>

namespace engine {

Gradient::Gradient(const std::vector<Key>& keys) : _keys(keys) {
  std::stable_sort(_keys.begin(), _keys.end(), [](const Key& a, const Key& b) { return a.Time < b.Time; });
}

Color Gradient::At(float time) const {
  if (_keys.empty()) return {};
  // The next key is strictly later than the one before it, so keys at the same time never cause a
  // division by 0.
  auto next = std::upper_bound(_keys.begin(), _keys.end(), time, [](float t, const Key& key) { return t < key.Time; });
  if (next == _keys.begin()) return next->Color;
  const Key& from = next[-1];
  if (next == _keys.end()) return from.Color;
  return Lerp(from.Color, next->Color, (time - from.Time) / (next->Time - from.Time));
}

}  // namespace engine
