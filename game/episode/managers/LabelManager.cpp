/*
 * Finds the index to go to for labels, skips and section ends. Asking for a label is also what
 * activates the points tied to it, and taking a point uses it up.
 */
#include "game/episode/managers/LabelManager.h"

namespace Corvane::EpisodeEngine {

REGISTER(LabelManager);

void LabelManager::Points::Register(const std::string& labelName, int index) {
  if (labelName.empty()) {
    Active.insert(index);
  } else {
    Pending.emplace(labelName, index);
  }
}

void LabelManager::Points::Activate(const std::string& labelName) {
  // The pending entry stays, so going to the label again makes the point count again.
  if (auto found = Pending.find(labelName); found != Pending.end()) Active.insert(found->second);
}

int LabelManager::Points::TakeAfter(int index) {
  // With points 3, 8 and 12 and index 8, this drops 3 and 8, and 12 is taken.
  Active.erase(Active.begin(), Active.upper_bound(index));
  return Active.empty() ? -1 : Active.extract(Active.begin()).value();
}

int LabelManager::GetLabelIndex(const std::string& labelName) {
  _skipPoints.Activate(labelName);
  _sectionEnds.Activate(labelName);
  auto found = _labels.find(labelName);
  return found == _labels.end() ? -1 : found->second;
}

bool LabelManager::IsSkipEpisodeEnd() const {
  return _skipPoints.Active.upper_bound(Engine().CurrentIndex) == _skipPoints.Active.end();
}

void LabelManager::RegisterREndLabel(const std::string& labelName, int index) {
  _sectionEnds.Register(labelName, index);
  _allSectionEnds.insert(index);
}

int LabelManager::GetREndIndex() {
  if (int index = _sectionEnds.TakeAfter(Engine().CurrentIndex); index >= 0) return index;
  auto next = _allSectionEnds.upper_bound(Engine().CurrentIndex);
  return next == _allSectionEnds.end() ? Engine().CommandCount() - 1 : *next;
}

}  // namespace Corvane::EpisodeEngine
