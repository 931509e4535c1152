#pragma once
#include "engine/math/Gradient.h"
#include "game/framework/component/ControllerBase.h"
#include "game/gacha/performance/GachaDirection.h"

// Gives particle effects the colours, size and rate of a rarity.
class GachaRarityParticleController : public ControllerBase {
public:
  struct Setting {
    CorvaneServer::RarityKind Rarity{};
    engine::Gradient GradientColor;
    float StartSize = 0, RateOverTime = 0;  // 0: as it is
    FIELDS(Rarity, GradientColor, StartSize, RateOverTime)
  };
  struct ParticleData {
    engine::Ref<engine::Particles> Particle;
    std::vector<Setting> Settings;
    FIELDS(Particle, Settings)
  };

  // An effect without a setting for her rarity stays as it is.
  void SetDirection(const GachaDirection& direction);

private:
  std::vector<ParticleData> _particles;
  FIELDS_ON(ControllerBase, _particles)
};
