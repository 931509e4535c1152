#pragma once
#include "engine/camera/NoiseProfile.h"
#include "engine/camera/NoiseStage.h"

// Shakes a virtual camera, as fast as the battle runs, until its gains are set back to 0.
class BattlePerlinNoiseComponent : public engine::NoiseStage {
public:
  engine::Ref<engine::NoiseProfile> NoiseProfile;
  float AmplitudeGain = 0;
  float FrequencyGain = 0;
  bool Initialized = false;
  float NoiseTime = 0;
  engine::Vec3 NoiseOffsets;

  bool IsValid() const { return Enabled() && NoiseProfile; }
  // At rest, at a place of its own in the noise.
  virtual void Initialization();
  void Mutate(engine::CameraState& state, float seconds) override;
  virtual engine::Vec3 GetCombinedFilterResults(const std::vector<engine::NoiseLayer>& noiseParams, float noiseTime,
                                                engine::Vec3 noiseOffsets) const;
  FIELDS(NoiseProfile, AmplitudeGain, FrequencyGain)
};
