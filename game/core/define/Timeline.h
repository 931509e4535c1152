/*
 * Collects the names by which battle code refers to its timelines: template paths, the tracks and
 * clips inside them, and the enums that describe skills, opening cameras and events. The strings
 * are one half of a contract with the assets, so either side can be renamed only together with the
 * other. The enums are followed by macro lists that repeat their enumerators, and two of them also
 * carry text labels. An enumerator added to an enum has to be added to its lists as well.
 */
#pragma once
#include <string>
#include <vector>

#include "engine/reflect/Enum.h"

namespace Define::Timeline {

// A vector of strings allocates memory, so it cannot be constexpr like its neighbours and is built
// at program start. The same goes for VictoryMotionTrack below.
inline const std::vector<std::string> BattleTimelineTags = {"battle", "timeline"};
inline constexpr const char* FlyThroughCameraTimeline = "Prefab/home_fly_through_camera_controller";
inline constexpr const char* CameraTimeline = "Prefab/camera_timeline";
inline constexpr const char* SpecialPickupTimeline = "Prefab/special_pickup_timeline_controller";
inline constexpr const char* StartMetamorphosisTimeline = "Prefab/battle_start_metamorphosis_controller";
inline constexpr const char* StartDirectionTimeline = "Prefab/battle_start_timeline_controller";
inline constexpr const char* SidereonDynamicTimeline = "Prefab/sidereon_dynamic_timeline_controller";
inline constexpr const char* VictoryTimeline = "Prefab/battle_victory_timeline_controller";
// The path starts with Timeline/ and not Prefab/, since it names a playable asset and not a
// template. Don't put it where one of the controller paths above is expected.
inline constexpr const char* CameraTimelineDefaultPlayableAsset =
    "Timeline/CameraTimeline/AllyShort/AllyArtsShortCameraTimeline";
// With 2 puppets the choice is still not random; with 3 it is.
inline constexpr int SingleCameraPuppetCount = 2;  // with more the start transformation picks its kind at random
// At this scale a stretch of one second lasts two seconds of real time.
inline constexpr float SlowConstant = 0.5f;        // time scale of a slow camera

namespace CameraPreset {
// The preset id is text, not a number. Compare it by content, for == between two const char*
// compares addresses.
inline constexpr const char* FixedPointCamera = "1";
}  // namespace CameraPreset

// Tracks and clips are found by these exact names in the timeline assets.
namespace BindName {
// The spelling follows the assets and not one common style: most track names have spaces, but
// MotionEffectTimelineTrack has none, and clips are mostly in snake case. Making a value look
// regular would break the match.
inline constexpr const char* PlayableSyncTrack = "Playable Sync Track";
inline constexpr const char* PlayableTransportTrack = "Playable Transport Track";
inline constexpr const char* PlayableTrailTrack = "Playable Trail Track";
inline constexpr const char* PlayableHudTrack = "Playable Hud Track";
inline constexpr const char* VirtualCameraTrack = "Virtual Camera Track";
inline constexpr const char* PuppetFadeTrack = "Puppet Fade Track";
inline constexpr const char* ConsecutiveTrack = "Consecutive Track";
inline constexpr const char* BrightnessFaderTrack = "Brightness Fader Track";
// The constant drops the word Playable that the track's name carries, so the value can't be
// derived from the identifier. The clip PlayableCameraShakeClip further down is a separate name.
inline constexpr const char* CameraShakeTrack = "Playable Camera Shake Track";
inline constexpr const char* ImpactEffectTrack = "Impact Effect Track";
inline constexpr const char* MotionEffectTrack = "MotionEffectTimelineTrack";
inline constexpr const char* PlayableHitTrack = "Playable Hit Track";
inline constexpr const char* ConsecutiveTimingClip = "consecutive_timing";
inline constexpr const char* PlayableTimeScaleTrack = "Playable Time Scale Track";
inline constexpr const char* PuppetFadeoutClip = "puppet_fade_out";
inline constexpr const char* PuppetFadeinClip = "puppet_fade_in";
inline constexpr const char* CloseUpEndClip = "close_up_end";
inline constexpr const char* PlayableCameraShakeClip = "PlayableCameraShakeClip";
inline constexpr const char* CriTrack = "Cri Track";
inline constexpr const char* StartMetamorphosisCriTrack = "Start Metamorphosis Se Cri Track";
inline constexpr const char* ShotAuraCriTrack = "Shot Aura Se Cri Track";
inline constexpr const char* BattleSkillCriTrack = "Battle Skill Voice Cri Track";
inline constexpr const char* PraiseCriTrack = "Praise Voice Cri Track";
inline constexpr const char* VictoryCriTrack = "Victory Voice Cri Track";
inline constexpr const char* StartMetamorphosisTrack = "Start Metamorphosis Track";
// The spacing differs from the track above: MetamorphosisAura is one word here. Copy such names
// from the asset character by character.
inline constexpr const char* StartMetamorphosisAuraTrack = "Start MetamorphosisAura Track";
inline constexpr const char* ShotAuraEventTrack = "ShotAura Timing Track";
inline constexpr const char* ShotAuraEventClip = "shotaura_event_clip";
inline constexpr const char* VictoryWeaponFlashTrack = "Victory Weapon Flash Track";
inline constexpr const char* VictoryWeaponFlashClip = "weapon_flash";
inline constexpr const char* VictoryPoseClip = "victory_pose";
inline constexpr const char* VictoryIdleClip = "victory_idle";
// One for each position.
inline const std::vector<std::string> VictoryMotionTrack = {"Victory Motion Track 0", "Victory Motion Track 1",
                                                            "Victory Motion Track 2", "Victory Motion Track 3"};
}  // namespace BindName

// Arts has the value 0 and there is no None, so a value-initialised variable already means Arts.
// Code that needs "not set" has to keep track of that separately.
enum class DirectionSkillKind { Arts, Magic, Buff, Debuff, MultiArts };
ENUM_NAMES(DirectionSkillKind, Arts, Magic, Buff, Debuff, MultiArts)
ENUM_LABELS(DirectionSkillKind, {Arts, "arts"}, {Magic, "magic"}, {Buff, "buff"}, {Debuff, "debuff"},
            {MultiArts, "multi_arts"})

enum class BattleStartCameraKind {
  // The value 0 means no kind, so a value-initialised variable starts out as None. New kinds are
  // best put at the end, since one inserted earlier would shift the number of each kind after it.
  None,
  Humanoid,
  Siren,
  Arachne,
  DoppelIroha,
  Drake,
  Kelmark,
  ArachneBlack,
  SirenBlack,
  DrakeBlack,
  SirenMermaid,
  Shutendoji,
  DrakeSea,
  Serket,
  Ifrit,
  KaoriNoNamanari,
  Bit,
  Selkie
};
// These are the identifiers; the labels below are a separate set and often differ. Humanoid has
// the label "normal", DoppelIroha "last_battle" and Kelmark "last_battle_tower", so a label can't
// be made by lowercasing the name.
ENUM_NAMES(BattleStartCameraKind, None, Humanoid, Siren, Arachne, DoppelIroha, Drake, Kelmark, ArachneBlack, SirenBlack,
           DrakeBlack, SirenMermaid, Shutendoji, DrakeSea, Serket, Ifrit, KaoriNoNamanari, Bit, Selkie)
// What the server calls them.
ENUM_LABELS(BattleStartCameraKind, {None, "none"}, {Humanoid, "normal"}, {Siren, "siren_1"}, {Arachne, "arachne_1"},
            {DoppelIroha, "last_battle"}, {Drake, "drake"}, {Kelmark, "last_battle_tower"},
            {ArachneBlack, "arachne_black"}, {SirenBlack, "siren_black"}, {DrakeBlack, "drake_black"},
            {SirenMermaid, "siren_mermaid"}, {Shutendoji, "shutendoji"}, {DrakeSea, "drake_sea"}, {Serket, "serket"},
            {Ifrit, "ifrit"}, {KaoriNoNamanari, "kaori_no_namanari"}, {Bit, "bit"}, {Selkie, "selkie"})

// Of a skill timeline's event.
enum class EventState {
  // The numbers are not an order in time: Finish is 1, yet BeforeFinish is 4. Test for single
  // states and don't compare them with < or >.
  Begin,
  Finish,
  Hit,
  AfterHit,
  BeforeFinish,
  BeginControlHit,
  HitTrigger,
  EndControlHit,
  HitTriggerWithoutHud
};
ENUM_NAMES(EventState, Begin, Finish, Hit, AfterHit, BeforeFinish, BeginControlHit, HitTrigger, EndControlHit,
           HitTriggerWithoutHud)

enum class EventKind { None, Terminate };
// Unlike the skill and camera kinds, this enum and EventState have a list of names but no labels.
ENUM_NAMES(EventKind, None, Terminate)

}  // namespace Define::Timeline
