#pragma once
#include <vector>

#include "engine/files/Resources.h"
#include "engine/math/Vectors.h"

namespace engine {

// <Record id="PositionLayers[]" Frequency="1 2 0" Amplitude="0.1 0.1 0"/>
struct NoiseLayer {
  Vec3 Frequency;  // of each axis, per second
  Vec3 Amplitude;  // in world units or degrees
  FIELDS(Frequency, Amplitude)
};

// How a camera shakes: the sum of its layers.
class NoiseProfile : public DataAsset {
public:
  const std::vector<NoiseLayer>& PositionLayers() const { return _positionLayers; }
  const std::vector<NoiseLayer>& OrientationLayers() const { return _orientationLayers; }
  FIELDS(AS(PositionLayers, _positionLayers), AS(OrientationLayers, _orientationLayers))

private:
  std::vector<NoiseLayer> _positionLayers;
  std::vector<NoiseLayer> _orientationLayers;
};

}  // namespace engine
