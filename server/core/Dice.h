#pragma once
#include <cstdint>
#include <iterator>
#include <utility>

#include "engine/reflect/Fields.h"

namespace server {

// Chance that can be replayed (SplitMix64). It is stored with its player or battle, so a refused action throws the same
// again; engine::Random belongs to the game's thread.
class Dice {
public:
  Dice() = default;
  explicit Dice(uint64_t seed) : _state(static_cast<int64_t>(seed)) {}

  uint64_t Next();
  // 0 … count − 1. Throws std::invalid_argument when there is nothing to choose from.
  int Below(int count);
  int Between(int low, int high) { return low + Below(high - low + 1); }  // both included
  bool Chance(int percent) { return Below(100) < percent; }
  // Dice that go their own way from here.
  Dice Split() { return Dice(Next()); }

  template <class List>
  const auto& OneOf(const List& list) {
    return list[Below(static_cast<int>(std::size(list)))];
  }
  // dice.OneOf(prizes, &PrizeRow::Weight)
  template <class List, class Entry>
  const Entry& OneOf(const List& list, int Entry::*weight) {
    int sum = 0;
    for (const Entry& entry : list) sum += entry.*weight;
    auto entry = std::begin(list);
    for (int rest = Below(sum); (rest -= (*entry).*weight) >= 0;) ++entry;
    return *entry;
  }
  template <class List>
  void Shuffle(List& list) {
    for (int i = static_cast<int>(std::size(list)); i > 1; i--) std::swap(list[i - 1], list[Below(i)]);
  }

  FIELDS(AS(State, _state))

private:
  int64_t _state = 0;
};

}  // namespace server
