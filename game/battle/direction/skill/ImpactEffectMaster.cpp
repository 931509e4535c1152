/*
 * Reads single properties of an impact effect from a table keyed by effect name. The getters share
 * RowOf, which returns the row by value and falls back to a default one, so callers need no check.
 */
#include "game/battle/direction/skill/ImpactEffectMaster.h"

#include "game/battle/direction/DirectionUtility.h"
#include "game/core/LogUtility.h"

REGISTER(ImpactEffectMaster);

ImpactEffectMaster::ImpactEffectTable ImpactEffectMaster::RowOf(const std::string& effectName,
                                                                const std::string& wanted) const {
  if (const auto* row = DirectionUtility::FirstRow(_impactEffectList, &ImpactEffectTable::EffectName, effectName))
    return *row;
  // `wanted` serves the log alone. Each getter searches anew, so asking for two properties of an
  // unknown effect logs twice.
  LogUtility::LogError("Effect名と一致する" + wanted + "が存在しない： " + effectName);
  return {};
}

Define::Battle::ImpactKind ImpactEffectMaster::GetImpactKind(const std::string& effectName) const {
  return RowOf(effectName, "ImpactKind").ImpactKind;
}

std::string ImpactEffectMaster::GetNoiseKind(const std::string& effectName) const {
  return RowOf(effectName, "NoiseKind").NoiseKind;
}

bool ImpactEffectMaster::GetEnabledGameSpeed(const std::string& effectName) const {
  return RowOf(effectName, "EnabledGameSpeed").EnabledGameSpeed;
}
