#pragma once
#include <iterator>
#include <stdexcept>
#include <type_traits>
#include <vector>

#include "game/core/LogUtility.h"

namespace Corvane::Framework::SequenceExtension {

// Cut into lists of that many elements, the last one shorter. Throws std::invalid_argument for a size below 1.
template <class S>
auto ChunksWithList(const S& sequence, int size) {
  using T = std::decay_t<decltype(*std::begin(sequence))>;
  if (size < 1) throw std::invalid_argument("chunks hold at least one element");
  std::vector<std::vector<T>> chunks;
  for (auto& element : sequence) {
    if (chunks.empty() || static_cast<int>(chunks.back().size()) == size) chunks.emplace_back();
    chunks.back().push_back(element);
  }
  return chunks;
}
template <class S>
auto Chunks(const S& sequence, int size) {
  return ChunksWithList(sequence, size);
}

// A missing list is an error in the log.
template <class T>
void NullSafeClear(std::vector<T>* list) {
  if (!list) return LogUtility::LogError("Nullのリストをクリアしようとする");
  list->clear();
}

}  // namespace Corvane::Framework::SequenceExtension
