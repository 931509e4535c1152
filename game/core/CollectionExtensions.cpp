/*
 * Draws an index by adding up the weights until their sum passes a random number. With {2, 0, 3},
 * 0 and 1 give index 0, 2 to 4 give index 2, and index 1 is never drawn.
 */
#include "game/core/CollectionExtensions.h"

#include <limits>
#include <numeric>
#include <stdexcept>
#include <string>

namespace CollectionExtensions {

int LotWeight(const std::vector<int>& weights) {
  // Summed in 64 bits, so that a total beyond int is caught before the cast.
  int64_t total = std::accumulate(weights.begin(), weights.end(), int64_t{0});
  if (total > std::numeric_limits<int>::max()) throw std::overflow_error("the weights add up to too much");
  int random = engine::Random::Int(0, static_cast<int>(total));
  int subTotal = 0;
  for (size_t i = 0; i < weights.size(); i++) {
    subTotal += weights[i];
    if (random < subTotal) return static_cast<int>(i);
  }
  throw std::range_error("重み付け抽選に失敗しました。 subTotal: " + std::to_string(subTotal) +
                         " random: " + std::to_string(random));
}

}  // namespace CollectionExtensions
