#pragma once
#include "engine/files/Resources.h"
#include "game/audio/fwd.h"

namespace Corvane::Framework {

// Which sounds belong to which places of the game.
class JukeBox : public engine::DataAsset {
public:
  struct SoundData {
    std::string Location;
    std::string Resouce;
    std::string CueName;  // of voices; an effect is the cue named like its sheet
    float Delay = 0;
    FIELDS(Location, Resouce, CueName, Delay)
  };

  const std::vector<SoundData>& DataList() const { return _dataList; }
  void ClearData() { _dataList.clear(); }

private:
  std::vector<SoundData> _dataList;
  FIELDS(_dataList)
};

}  // namespace Corvane::Framework
