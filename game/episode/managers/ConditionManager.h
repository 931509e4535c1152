#pragma once
#include "game/episode/managers/EpisodeManager.h"

namespace Corvane::EpisodeEngine {

// One block from `if` to `endif`.
struct ConditionData {
  // Of the branch command behind the one at that index.
  int GetNextIndex(int index) const { return *std::upper_bound(Indices.begin(), Indices.end(), index); }
  int GetLastIndex() const { return Indices.back(); }

  std::vector<int> Indices;  // of its `if`, each `elseif` and `else`, and its `endif`
  bool IsExecuted = false;   // a branch has been taken
};

// The blocks that are open while a script is prepared.
class ConditionManager : public EpisodeManager {
public:
  using Block = std::shared_ptr<ConditionData>;

  Block Begin() { return _conditionList.emplace_back(std::make_shared<ConditionData>()); }
  // The innermost; none, with a line in the log, outside of any.
  Block Get() const;
  Block End();
  // Those that lack their `endif` end with the script.
  void EndOpenBlocks();

protected:
  void OnClear() override { _conditionList.clear(); }

private:
  std::vector<Block> _conditionList;
  FIELDS_ON(EpisodeManager)
};

}  // namespace Corvane::EpisodeEngine
