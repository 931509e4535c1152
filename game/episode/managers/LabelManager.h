#pragma once
#include <set>

#include "game/episode/managers/EpisodeManager.h"

namespace Corvane::EpisodeEngine {

// Where the labels, the skip points and the ends of sections stand. A point that names a label counts once the script
// has gone to that label.
class LabelManager : public EpisodeManager {
public:
  void Register(const std::string& labelName, int index) { _labels.emplace(labelName, index); }
  // -1 for an unknown one.
  int GetLabelIndex(const std::string& labelName);

  void RegisterSkipLabel(const std::string& labelName, int index) { _skipPoints.Register(labelName, index); }
  // Takes the next; -1 when there is none.
  int GetSkipIndex() { return _skipPoints.TakeAfter(Engine().CurrentIndex); }
  bool IsSkipEpisodeEnd() const;

  void RegisterREndLabel(const std::string& labelName, int index);
  // Takes the next that counts, else the next of any branch, else the script's last command.
  int GetREndIndex();

private:
  struct Points {
    void Register(const std::string& labelName, int index);
    void Activate(const std::string& labelName);
    int TakeAfter(int index);

    std::set<int> Active;
    std::map<std::string, int> Pending;  // the first of each label
  };

  std::map<std::string, int> _labels;  // the first of each name
  Points _skipPoints, _sectionEnds;
  std::set<int> _allSectionEnds;
  FIELDS_ON(EpisodeManager)
};

}  // namespace Corvane::EpisodeEngine
