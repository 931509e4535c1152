/*
 * Finds a noise by its kind; the pointer leads into the list itself.
 */
#include "game/stage/camera/NoiseSet.h"

REGISTER(NoiseSet);

const NoiseSet::Noise* NoiseSet::GetNoise(const std::string& noiseKind) const {
  auto found = std::ranges::find(_noiseList, noiseKind, &Noise::NoiseKind);
  return noiseKind.empty() || found == _noiseList.end() ? nullptr : &*found;
}
