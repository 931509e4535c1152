#pragma once
#include <map>
#include <optional>

#include "game/audio/JukeBox.h"

namespace Corvane::Framework {

// The rows of several juke boxes by their places.
class JukeBoxStore : public engine::DataAsset {
public:
  void Initialization();
  // Drawn anew at each request: who needs the same row twice has to keep it.
  std::optional<JukeBox::SoundData> GetSoundData(const std::string& location) const;
  bool ContainsLocation(const std::string& location) const { return _dataDict.contains(location); }

private:
  std::vector<engine::Ref<JukeBox>> _jukeBoxList;
  std::map<std::string, std::vector<JukeBox::SoundData>> _dataDict;
  FIELDS(_jukeBoxList)
};

}  // namespace Corvane::Framework
