/*
 * Names the sound effects and voices by cue, grouped by where they are heard. Effects are whole
 * names, while most voices are prefixes that a character's key completes. Several identifiers
 * share one cue, so replacing the sound behind a cue changes it wherever that cue is used; to
 * change a single use, give its constant another value. The names are plain text, and a mistyped
 * one still compiles.
 */
#pragma once
#include <string>
#include <vector>

// Names of cues.
namespace Define {

namespace Se {

// The same cue as UI::ButtonClick, written out again, so the sample follows a new click sound but
// not a new name in ButtonClick.
inline constexpr const char* Sample = "button_click";  // played by the sound settings

namespace UI {
inline constexpr const char* MouseHover = "mouse_hover";
inline constexpr const char* ButtonClick = "button_click";
inline constexpr const char* ButtonCancelClick = "button_cancel_click";
inline constexpr const char* ButtonNumberClick = "button_number_click";
inline constexpr const char* PopupOpen = "pop_up_open";
inline constexpr const char* PopupClose = "pop_up_close";
inline constexpr const char* Transitions = "transitions";
inline constexpr const char* StaminaRecover = "stamina_recover";
inline constexpr const char* GaugeRising = "gauge_rising";
// A cue of its own, apart from Animation::EnhanceLevelUp, which is "card_level_up".
inline constexpr const char* LevelUp = "level_up";
}  // namespace UI

namespace Animation {
// Enhancing a card has three cues: this one for the start, one for a level gained and one for the
// end.
inline constexpr const char* EnhanceStart = "card_enhance";
inline constexpr const char* EnhanceLevelUp = "card_level_up";
inline constexpr const char* EnhanceFinished = "card_enhance_finished";
// Comes as a pair with the result cue below, one for each end of the exchange.
inline constexpr const char* CardExchangeStart = "card_exchange_start";
inline constexpr const char* CardExchangeResult = "card_exchange_result";
// Shares its beginning with Name::Animation::LargeFlash and MiddleFlash, but those name animations
// and this names a sound. The cue has no size in it.
inline constexpr const char* CommonFlash = "common_flash";
inline constexpr const char* WeeklyPvpResult = "weekly_pvp_result";
inline constexpr const char* LoginBonus = "login_bonus";
inline constexpr const char* TeamRaidFreezeHit = "team_raid_freeze_hit";
inline constexpr const char* TeamRaidOccurrenceEnemy = "team_raid_occurrence_enemy";
inline constexpr const char* TeamRaidContinuousFireL1 = "team_raid_continuous_fire_l1";
inline constexpr const char* TeamRaidContinuousShockwaveL1 = "team_raid_continuous_shockwave_l1";
inline constexpr const char* TeamRaidThunderHitSmall = "team_raid_thunder_hit_small";
inline constexpr const char* TeamRaidLightHitSmall = "team_raid_light_hit_small";
inline constexpr const char* TeamRaidLightHealLarge = "team_raid_light_heal_large";
inline constexpr const char* EpisodeRelease = "episode_release";
}  // namespace Animation

namespace Battle {

inline constexpr const char* BarrierGet = "barrier_get";
inline constexpr const char* BarrierDamage = "barrier_damage";
inline constexpr const char* BarrierBreak = "barrier_brake";
inline constexpr const char* RevivalHit = "revival_hit";
inline constexpr const char* EnemyExtinction = "enemy_extinction";
inline constexpr const char* CharacterExtinction = "character_extinction";
inline constexpr const char* Fatal = "fatal";
// Also the beginning of the next cue, "anti_revive_hit", so the two have to be told apart by the
// whole name.
inline constexpr const char* AntiRevive = "anti_revive";
inline constexpr const char* AntiReviveHit = "anti_revive_hit";

namespace StartMetamorphosis {
// The last word is the element. ShotAura below has the same six, so a new element needs a cue in
// both groups.
inline constexpr const char* Neutral = "start_metamorphosis_neutral";
inline constexpr const char* Fire = "start_metamorphosis_fire";
inline constexpr const char* Thunder = "start_metamorphosis_thunder";
inline constexpr const char* Water = "start_metamorphosis_water";
inline constexpr const char* Light = "start_metamorphosis_light";
inline constexpr const char* Dark = "start_metamorphosis_dark";
}  // namespace StartMetamorphosis

namespace ShotAura {
// Differs from the metamorphosis cue of the same element just in the stem: "shot_aura_fire" beside
// "start_metamorphosis_fire".
inline constexpr const char* Neutral = "shot_aura_neutral";
inline constexpr const char* Fire = "shot_aura_fire";
inline constexpr const char* Thunder = "shot_aura_thunder";
inline constexpr const char* Water = "shot_aura_water";
inline constexpr const char* Light = "shot_aura_light";
inline constexpr const char* Dark = "shot_aura_dark";
}  // namespace ShotAura

namespace Nymph {
// The values begin with "ranking", not with the name of the namespace.
inline constexpr const char* DrumRollShort = "ranking_drumroll_short";
inline constexpr const char* DrumRollLong = "ranking_drumroll_long";
inline constexpr const char* TearDrop = "ranking_tears_drop";
}  // namespace Nymph

namespace SoloRaid {
// The same cue as UI::GaugeRising; the solo raid result has no recording of its own for a best
// record.
inline constexpr const char* ResultBestRecord = "gauge_rising";
inline constexpr const char* ResultBreakBoss = "arousal_2";
// The same cue as Animation::LoginBonus. A new login sound would therefore be heard here too.
inline constexpr const char* ResultBonusUnlock = "login_bonus";
}  // namespace SoloRaid

}  // namespace Battle

}  // namespace Se

namespace Voice {

// Each is completed by a key of the character.
namespace Prefix {
// The underscore at the end belongs to the prefix, so the key is appended bare: a key "abc" gives
// "battle_start_abc".
inline constexpr const char* BattleStart = "battle_start_";
inline constexpr const char* BattleSkillSelect = "battle_skill_select_";
inline constexpr const char* BattleCameraPickup = "battle_camera_pickup_";
// Also the beginning of the select and praise prefixes. Code that sorts finished cue names by
// prefix has to try those longer ones first, or "battle_skill_select_abc" would pass for a skill
// with the key "select_abc".
inline constexpr const char* BattleSkill = "battle_skill_";
// Praise is split into attack and buff, so the sort of skill has to be known before the
// character's key is added.
inline constexpr const char* BattleSkillPraiseAttack = "battle_skill_praise_attack_";
inline constexpr const char* BattleSkillPraiseBuff = "battle_skill_praise_buff_";
inline constexpr const char* BattleHit = "battle_hit_";
inline constexpr const char* BattleDead = "battle_dead_";
inline constexpr const char* BattleCounter = "battle_counter_";
inline constexpr const char* BattleResultWin = "battle_result_win_";
}  // namespace Prefix

// Played by the sound settings.
inline const std::vector<std::string> Samples = {
    "title_call_iroha",    "title_call_kaori", "title_call_seira", "title_call_kokoa", "title_call_akisa",
    "title_call_ao",       "title_call_aka",   "title_call_eriza", "title_call_riri",  "title_call_hanabi",
    "title_call_marianne", "title_call_iko",   "title_call_isana"};

}  // namespace Voice

}  // namespace Define
