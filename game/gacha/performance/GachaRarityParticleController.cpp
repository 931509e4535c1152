/*
 * Finds, for each effect, the first setting that matches the result's rarity and applies its
 * gradient. A size or rate of 0 leaves standing what an earlier call has set.
 */
#include "game/gacha/performance/GachaRarityParticleController.h"

#include "engine/render/Particles.h"

REGISTER(GachaRarityParticleController);

void GachaRarityParticleController::SetDirection(const GachaDirection& direction) {
  for (ParticleData& data : _particles) {
    auto setting = std::ranges::find(data.Settings, direction.Rarity, &Setting::Rarity);
    if (setting == data.Settings.end()) continue;
    data.Particle->SetStartColor(setting->GradientColor);
    if (setting->StartSize > 0) data.Particle->SetStartSize(setting->StartSize);
    if (setting->RateOverTime > 0) data.Particle->SetRate(setting->RateOverTime);
  }
}
