/*
 * Adds layered Perlin noise to a camera's position and orientation. Mutate advances a noise time
 * of its own, samples the profile's layers at that time and scales the sums by AmplitudeGain.
 * Offsets drawn at random in Initialization keep two cameras from shaking alike.
 */
#include "game/battle/direction/camera/BattlePerlinNoiseComponent.h"

#include "engine/math/Random.h"
#include "game/battle/flow/BattleUtility.h"
#include "game/core/define/Battle.h"

REGISTER(BattlePerlinNoiseComponent);

void BattlePerlinNoiseComponent::Initialization() {
  constexpr float reach = Define::Battle::Const::NoiseOffset;
  NoiseTime = AmplitudeGain = FrequencyGain = 0;
  Initialized = true;
  NoiseOffsets = {engine::Random::Float(-reach, reach), engine::Random::Float(-reach, reach),
                  engine::Random::Float(-reach, reach)};
}

void BattlePerlinNoiseComponent::Mutate(engine::CameraState& state, float seconds) {
  if (!IsValid()) return;
  // Initialization sets both gains to 0, so gains set before it has run are lost.
  if (!Initialized) Initialization();
  // A FrequencyGain of 0 holds the noise at one place, and so does a game speed of 0.
  NoiseTime += BattleUtility::GameSpeed() * seconds * FrequencyGain;
  engine::Vec3 way = GetCombinedFilterResults(NoiseProfile->PositionLayers(), NoiseTime, NoiseOffsets);
  // The shift follows the camera's own axes. It comes before the turn below, which changes
  // OrientationCorrection.
  state.PositionCorrection += state.Orientation * state.OrientationCorrection * way * AmplitudeGain;
  engine::Vec3 turn =
      GetCombinedFilterResults(NoiseProfile->OrientationLayers(), NoiseTime, NoiseOffsets) * AmplitudeGain;
  state.OrientationCorrection = state.OrientationCorrection * engine::Quat::FromEuler(turn.x, turn.y, turn.z);
}

engine::Vec3 BattlePerlinNoiseComponent::GetCombinedFilterResults(const std::vector<engine::NoiseLayer>& noiseParams,
                                                                  float noiseTime, engine::Vec3 noiseOffsets) const {
  // Perlin noise lies around 0.5; taking that off lets the shake go both ways. A sample of 0.75
  // with amplitude 2 gives 0.5.
  auto noise = [](float place) { return engine::Random::Perlin2(place, 0) - 0.5f; };
  engine::Vec3 sum;
  for (const engine::NoiseLayer& layer : noiseParams) {
    engine::Vec3 place = layer.Frequency * noiseTime + (noiseTime > 0 ? noiseOffsets : engine::Vec3());
    sum += Scale(engine::Vec3(noise(place.x), noise(place.y), noise(place.z)), layer.Amplitude);
  }
  return sum;
}
