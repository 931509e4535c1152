#pragma once
#include "engine/files/Resources.h"
#include "game/core/define/Battle.h"

// What each impact effect is. One without a row is logged, and is damage without noise at its own speed.
class ImpactEffectMaster : public engine::DataAsset {
public:
  struct ImpactEffectTable {
    std::string EffectName;
    Define::Battle::ImpactKind ImpactKind{};
    std::string NoiseKind;
    bool EnabledGameSpeed = false;
    FIELDS(EffectName, ImpactKind, NoiseKind, EnabledGameSpeed)
  };

  Define::Battle::ImpactKind GetImpactKind(const std::string& effectName) const;
  std::string GetNoiseKind(const std::string& effectName) const;
  bool GetEnabledGameSpeed(const std::string& effectName) const;

private:
  ImpactEffectTable RowOf(const std::string& effectName, const std::string& wanted) const;

  std::vector<ImpactEffectTable> _impactEffectList;
  FIELDS(_impactEffectList)
};
