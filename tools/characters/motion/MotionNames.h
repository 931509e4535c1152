/*
 * Fixes the spelling of motions once, for the code that makes them and the code that asks for
 * them. Repertoire compares these strings exactly, and a name that no repertoire in its chain has
 * ends in an exception, so rename a motion here and wherever it is written out.
 */
#pragma once

// The motions that presets and tables name. A clip is called "owner@motion".
namespace characters::motions {

inline constexpr const char *Idle = "idle_l", *WeaponIdle = "weapon-idle_l", *EpisodeIdle = "em-idle_l";
inline constexpr const char *Greeting = "greeting_o", *CardIdle = "card-idle_l";
inline constexpr const char *GachaFall = "gacha-fall_l", *GachaLanding = "gacha-landing_o";
inline constexpr const char *Appeal = "focus-appeal01_o", *AppealIdle = "focus-appeal02_l";
inline constexpr const char *BattleIdle = "battle-idle_l", *Breakdown = "breakdown_l";
inline constexpr const char *Arts = "arts_o", *Magic = "magic_o", *Support = "support_o";
inline constexpr const char *Damage = "damage_o", *Death = "death_o";
inline constexpr const char *Victory = "victory_o", *VictoryIdle = "victory-idle_l";
inline constexpr const char *Paralysis = "paralysis_l", *Confusion = "confusion_l", *Stun = "stun_l",
                            *Sleep = "sleep_l";

}  // namespace characters::motions
