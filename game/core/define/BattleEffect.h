/*
 * Gives battle code compile-time keys for the particles and sounds it plays, along with a few
 * positions, a height and a delay. The keys are grouped in nested namespaces by occasion, and one
 * identifier can stand for different assets: Fire differs between the two aura groups, and Burn is
 * a particle in one group and a sound in another. The enclosing namespace therefore decides what
 * is played. As inline constexpr variables the constants can be included in many translation units
 * without clashing definitions. The keys are plain C strings, so a misspelt one still compiles.
 */
#pragma once
#include "engine/math/Vectors.h"

namespace Define::Battle {

// Names of pooled particle effects. Some are misspelt; the assets bear the same names.
namespace Effect {

inline constexpr const char* Fatal = "fx_fatal";
inline constexpr const char* Revive = "fx_revival";
inline constexpr const char* EnemyExtinction = "fx_occurrence_enemy";
inline constexpr const char* CharacterExtinction = "fx_die";
inline constexpr const char* AntiReviveStart = "fx_unrevival";
inline constexpr const char* AntiReviveLoop = "fx_unrevival_loop";
inline constexpr float AntiReviveDelay = 0.5f;  // seconds
inline constexpr const char* AntiReviveHit = "fx_unrevival_success";
inline constexpr const char* IdolFes = "fx_hit008_00";
inline constexpr const char* IfritFire = "fx_hit014_02";
inline constexpr const char* AnvIroha017_1_02 = "fx_hit017_1_02";
inline constexpr const char* AnvIroha017_2_02 = "fx_hit017_2_02";
inline constexpr const char* AnvIroha017_3_02 = "fx_hit017_3_02";
inline constexpr const char* AnvIroha017_4_02 = "fx_hit017_4_02";
inline constexpr const char* AnvIroha018_1_02 = "fx_hit018_1_02";
inline constexpr const char* AnvIroha018_2_02 = "fx_hit018_2_02";
inline constexpr const char* AnvIroha018_3_02 = "fx_hit018_3_02";
inline constexpr const char* AnvIroha019_1_02 = "fx_hit019_1_02";
inline constexpr const char* AnvIroha019_2_02 = "fx_hit019_2_02";
inline constexpr const char* AnvIroha019_3_02 = "fx_hit019_3_02";

namespace ShotAura {
// This group and StartMetamorphosisAura share six identifiers, though in a different order; Awake
// exists only here. Code that picks an aura by element needs a separate choice for each group.
inline constexpr const char* Shockwave = "fx_shotaura_shockwave";
inline constexpr const char* Thunder = "fx_shotaura_thunder";
inline constexpr const char* Light = "fx_shotaura_light";
inline constexpr const char* Fire = "fx_shotaura_fire";
inline constexpr const char* Water = "fx_shotaura_water";
inline constexpr const char* Dark = "fx_shotaura_dark";
inline constexpr const char* Awake = "fx_shotaura_burst";
}  // namespace ShotAura

namespace StartMetamorphosisAura {
inline constexpr const char* Shockwave = "fx_changeaura_shockwave";
inline constexpr const char* Fire = "fx_changeaura_fire";
inline constexpr const char* Thunder = "fx_changeaura_thunder";
inline constexpr const char* Water = "fx_changeaura_water";
inline constexpr const char* Light = "fx_changeaura_light";
inline constexpr const char* Dark = "fx_changeaura_dark";
}  // namespace StartMetamorphosisAura

namespace ArousalLevel {
// Levels start at 1, so a count of 0 has no effect here. The four names match the limit of four in
// Card::ArousalMax; raising that limit calls for another name.
inline constexpr const char* ArousalLevel1 = "fx_awake_l1";
inline constexpr const char* ArousalLevel2 = "fx_awake_l2";
inline constexpr const char* ArousalLevel3 = "fx_awake_l3";
inline constexpr const char* ArousalLevel4 = "fx_awake_l4";
}  // namespace ArousalLevel

namespace Barrier {
inline constexpr const char* DefaultBarrier = "fx_barrier";
inline constexpr const char* LoopBarrier = "fx_barrier_loop";
inline constexpr const char* BarrierBreak = "fx_b_break";
}  // namespace Barrier

namespace StatusEffectParticleName {
inline constexpr const char* Burn = "fx_state_fire";
inline constexpr const char* Paralysis = "fx_state_thunder";
inline constexpr const char* Freeze = "fx_state_freez";
inline constexpr const char* Brand = "fx_state_erosion";
inline constexpr const char* Confusion = "fx_state_confusion";
// The same asset as Barrier::LoopBarrier, so a renamed asset has to be changed in both places.
inline constexpr const char* BarrierLoop = "fx_barrier_loop";
inline constexpr const char* Stun = "fx_state_stan";
inline constexpr const char* Sleep = "fx_state_sleep";
inline constexpr const char* Poison = "fx_state_poison";
}  // namespace StatusEffectParticleName

// Of a single effect for all units of a side.
namespace Location {
inline constexpr engine::Vec3 AllyOne{-2.5f, 0, 0};
inline constexpr engine::Vec3 RivalOne{4, 0, 0};
// Halfway between the two sides: (-2.5 + 4) / 2 = 0.75. It is written out as a number, so moving
// either side means working it out again.
inline constexpr engine::Vec3 Center{0.75f, 0, 0};
inline constexpr float DamageOneEffectLocationY = 1.2f;
}  // namespace Location

}  // namespace Effect

// Sounds of the status effects.
namespace StatusEffectSeLocation {
// The identifiers match those of StatusEffectParticleName, except that BarrierLoop has no sound
// here. The strings do not follow the particle names, so one cannot be derived from the other.
inline constexpr const char* Burn = "burn_hit";
inline constexpr const char* Paralysis = "paralysis_hit";
inline constexpr const char* Freeze = "freeze_hit";
inline constexpr const char* Confusion = "confuse_hit";
inline constexpr const char* Stun = "stan_hit";
inline constexpr const char* Sleep = "hypnotism_hit";
inline constexpr const char* Brand = "seal_hit";
inline constexpr const char* Poison = "poison_hit";
}  // namespace StatusEffectSeLocation

}  // namespace Define::Battle
