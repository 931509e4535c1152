#pragma once
#include "engine/files/Resources.h"

// The ways in which the battle's camera can shake.
class NoiseSet : public engine::DataAsset {
public:
  struct Noise {
    std::string NoiseKind;
    float AmplitudeGainBase = 0;
    float FrequencyGainBase = 0;
    engine::Ref<engine::NoiseProfile> Settings;
    FIELDS(NoiseKind, AmplitudeGainBase, FrequencyGainBase, Settings)
  };

  // The first of that kind; null for an empty or unknown one.
  const Noise* GetNoise(const std::string& noiseKind) const;

private:
  std::vector<Noise> _noiseList;
  FIELDS(_noiseList)
};
