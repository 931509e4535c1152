/*
 * Searches the sets in order, so the first entry for a place wins.
 */
#include "game/audio/SoundMaster.h"

REGISTER(SoundMaster);

std::string SoundMaster::GetResourceName(const std::string& location) const {
  for (const SoundSet& set : SoundSetList) {
    if (set.Location == location) return set.ResourceName;
  }
  return {};
}
