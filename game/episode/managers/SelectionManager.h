#pragma once
#include "game/episode/managers/EpisodeManager.h"

namespace Corvane::EpisodeEngine {

struct SelectionData {
  std::string Text;
  std::string Target;  // a label
};
// The options of one choice, which all its commands share.
using SelectionList = std::shared_ptr<std::vector<SelectionData>>;

// Gathers the options of a run of `select` commands; a clear ends the run.
class SelectionManager : public EpisodeManager {
public:
  SelectionList Register(SelectionData option);

protected:
  void OnClear() override { _selectionList = nullptr; }

private:
  SelectionList _selectionList;
  FIELDS_ON(EpisodeManager)
};

}  // namespace Corvane::EpisodeEngine
