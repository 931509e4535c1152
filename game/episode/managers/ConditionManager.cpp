/*
 * Keeps the open `if` blocks as a stack, so that Get and End work on the innermost one and log a
 * call outside of any.
 */
#include "game/episode/managers/ConditionManager.h"

namespace Corvane::EpisodeEngine {

REGISTER(ConditionManager);

ConditionManager::Block ConditionManager::Get() const {
  if (!_conditionList.empty()) return _conditionList.back();
  engine::Log::Error("There is no if for this branch. index : " + std::to_string(Engine().CurrentIndex));
  return nullptr;
}

ConditionManager::Block ConditionManager::End() {
  Block block = Get();
  if (block) _conditionList.pop_back();
  return block;
}

void ConditionManager::EndOpenBlocks() {
  for (const Block& block : std::exchange(_conditionList, {})) {
    engine::Log::Error("There is no endif for this if. index : " + std::to_string(block->Indices[0]));
    // One past the last index: with 40 commands it is 40, which GetNextIndex can find from any
    // command inside.
    block->Indices.push_back(Engine().CommandCount());
  }
}

}  // namespace Corvane::EpisodeEngine
