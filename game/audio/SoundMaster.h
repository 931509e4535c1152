#pragma once
#include "engine/files/Resources.h"

// Which music belongs to which place of the game.
class SoundMaster : public engine::DataAsset {
public:
  struct SoundSet {
    std::string ResourceName;
    std::string Location;
    FIELDS(ResourceName, Location)
  };
  std::vector<SoundSet> SoundSetList;

  // "" for an unknown place.
  std::string GetResourceName(const std::string& location) const;

  FIELDS(SoundSetList)
};
