/*
 * Each Register of a run returns the same shared list, so an early holder also sees the options
 * added later.
 */
#include "game/episode/managers/SelectionManager.h"

namespace Corvane::EpisodeEngine {

REGISTER(SelectionManager);

SelectionList SelectionManager::Register(SelectionData option) {
  if (!_selectionList) _selectionList = std::make_shared<std::vector<SelectionData>>();
  _selectionList->push_back(std::move(option));
  return _selectionList;
}

}  // namespace Corvane::EpisodeEngine
