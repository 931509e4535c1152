/*
 * Draws sounds at random without an immediate repeat, by keeping the last one out of reach.
 */
#include "game/episode/managers/SoundFile.h"

#include <algorithm>

#include "engine/math/Random.h"

namespace Corvane::EpisodeEngine {

const SoundFile* DrawNext(std::vector<SoundFile>& files) {
  if (files.empty()) return nullptr;
  int last = static_cast<int>(files.size()) - 1;
  auto drawn = files.begin() + (last > 0 ? engine::Random::Int(0, last) : 0);
  // Drawing A from A, B, C leaves B, C, A, and the next draw is between B and C.
  std::rotate(drawn, drawn + 1, files.end());
  // This points at the last slot, whose content the next draw may replace.
  return &files.back();
}

}  // namespace Corvane::EpisodeEngine
