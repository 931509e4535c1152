#pragma once
#include <iterator>
#include <stdexcept>
#include <type_traits>
#include <vector>

#include "game/core/fwd.h"

namespace Corvane::Framework::SequenceExtension {

// Cut into lists of that many elements, the last one shorter. Throws std::invalid_argument for a size below 1.
template <class S>
auto Chunks(const S& sequence, int size) {
  using T = std::decay_t<decltype(*std::begin(sequence))>;
  if (size < 1) throw std::invalid_argument("chunks hold at least one element");
  std::vector<std::vector<T>> chunks;
  for (auto& element : sequence) {
    if (chunks.empty() || static_cast<int>(chunks.back().size()) == size) chunks.emplace_back();
    chunks.back().push_back(element);
  }
  return chunks;
}

}  // namespace Corvane::Framework::SequenceExtension
