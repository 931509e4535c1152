#pragma once
#include <algorithm>
#include <any>
#include <functional>
#include <iterator>
#include <type_traits>
#include <vector>

#include "engine/math/Random.h"
#include "engine/stream/Routine.h"

namespace CollectionExtensions {

template <class T, class S>
void Add(std::vector<T>& list, const S& sequence) {
  list.insert(list.end(), std::begin(sequence), std::end(sequence));
}

// action(element) or action(element, index).
template <class S, class F>
void ForEach(S&& sequence, F action) {
  int index = 0;
  for (auto&& element : sequence) {
    if constexpr (std::is_invocable_v<F&, decltype(element), int>) {
      action(element, index++);
    } else {
      action(element);
    }
  }
}
// Each element's routine begins when that of the one before has ended.
template <class T>
engine::Routine ForEach([[maybe_unused]] engine::Component& owner, std::vector<T> sequence,
                        std::function<engine::Routine(const T&, int)> action) {
  for (size_t i = 0; i < sequence.size(); i++) {
    engine::Routine step = action(sequence[i], static_cast<int>(i));
    co_await step;
  }
}

template <class C>
bool IsNullOrEmpty(const C& collection) {
  return std::empty(collection);
}

// The index of an entry, drawn as often as its weight says. Throws std::range_error when there is nothing to draw.
int LotWeight(const std::vector<int>& weights);
// The key of an entry.
template <class M>
requires requires(const M& map) { map.begin()->second; }
auto LotWeight(const M& weights) {
  std::vector<int> list;
  for (auto& entry : weights) list.push_back(entry.second);
  return std::next(weights.begin(), LotWeight(list))->first;
}

// Any element; an empty value of an empty sequence.
template <class S>
auto Random(const S& sequence) {
  using T = std::decay_t<decltype(*std::begin(sequence))>;
  int count = static_cast<int>(std::size(sequence));
  return count == 0 ? T() : T(*std::next(std::begin(sequence), engine::Random::Int(0, count)));
}

// The first element equal to key.
template <class T>
void Replace(std::vector<T>& list, const std::type_identity_t<T>& key, const std::type_identity_t<T>& value) {
  auto found = std::find(list.begin(), list.end(), key);
  if (found != list.end()) *found = value;
}

// A copy in random order.
template <class T>
std::vector<T> Shuffle(std::vector<T> list) {
  for (int count = static_cast<int>(list.size()); count > 1; count--) {
    std::swap(list[count - 1], list[engine::Random::Int(0, count)]);
  }
  return list;
}

template <class T>
void Swap(std::vector<T>& list, int index1, int index2) {
  std::swap(list.at(index1), list.at(index2));
}

// An empty value for a missing key.
template <class M, class K>
auto TryGetValue(const M& map, const K& key) {
  using V = std::decay_t<decltype(map.begin()->second)>;
  if constexpr (requires { map.find(key); }) {
    auto found = map.find(key);
    return found == map.end() ? V() : found->second;
  } else {
    const V* found = map.Find(key);
    return found ? *found : V();
  }
}

// The same of a map whose values are std::any. Throws std::bad_any_cast when that one is no T.
template <class T, class M, class K>
T TryGetValue(const M& map, const K& key) {
  std::any value = TryGetValue(map, key);
  return value.has_value() ? std::any_cast<T>(value) : T();
}

}  // namespace CollectionExtensions
