#pragma once
#include "engine/object/Ref.h"
#include "game/core/define/Battle.h"

class BattlePuppet;

// What bursts where when a skill lands.
struct PlayableImpactEffect {
  std::vector<engine::Ref<BattlePuppet>> Puppets;  // those that it hits
  std::string EffectName;
  Define::Battle::OccurrencePoint OccurrencePoint{};
  Define::Battle::EffectHitKind EffectHitKind{};
  std::string SeAssetName;
};
