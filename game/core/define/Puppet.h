/*
 * Holds the settings and enums that describe the 3D characters: layers, fades, the look target,
 * and the kinds of puppet, character, motion and scale. Each enum is followed by a list of its
 * names for reflection, which must be kept in step with the enumerators.
 */
#pragma once
#include "engine/reflect/Enum.h"

// Of the 3D characters.
namespace Define::Puppet {

inline constexpr int PuppetLayer = 8;
inline constexpr int CustomPostEffectIgnoreLayer = 16;
inline constexpr int PuppetViewerLimitCount = 5;  // the ids of the viewers' worlds wrap around at it
inline constexpr float DefaultLightIntensity = 0.5f;
inline constexpr const char* DefaultFacialEntityName = "normal";
inline constexpr float FadeoutDuration = 1;    // seconds
inline constexpr float FadeinDuration = 0.5f;  // seconds
// A path of joints from the root down to a target under the head; renaming a joint on the way
// breaks it.
inline constexpr const char* DefaultLookTarget = "Joint_root/hips/spine/chest/neck/head/look_target_puppet";
inline constexpr const char* LookTargetPuppetPresetName = "LookTargetPuppet";

namespace MaterialPath {
inline constexpr const char* CostumeAlpha = "3dCore/Material/tcp2@alpha";
}  // namespace MaterialPath

enum class PuppetKind { SimplePuppet, BurstPuppet, SirenPuppet, ArachnePuppet, DrakePuppet, BitPuppet };
// These are the C++ names; the labels below are shorter, so SimplePuppet is "simple" in data.
ENUM_NAMES(PuppetKind, SimplePuppet, BurstPuppet, SirenPuppet, ArachnePuppet, DrakePuppet, BitPuppet)
// What the server and the tables call them.
ENUM_LABELS(PuppetKind, {SimplePuppet, "simple"}, {BurstPuppet, "burst"}, {SirenPuppet, "siren"},
            {ArachnePuppet, "arachne"}, {DrakePuppet, "drake"}, {BitPuppet, "bit"})

// The heroines, then enemies and monsters.
enum class CharacterKind {
  // Counting starts at 1, so Iko is 12, En01 is 13, Siren is 18 and Bit is 21, and 0 is nobody. An
  // enumerator inserted in the middle would renumber those after it.
  Iroha = 1,
  Kaori,
  Seira,
  Kokoa,
  Akisa,
  Ao,
  Aka,
  Eriza,
  Riri,
  Hanabi,
  Marianne,
  Iko,
  En01,
  En02,
  En03,
  En04,
  En05,
  Siren,
  Arachne,
  Drake,
  Bit
};
ENUM_NAMES(CharacterKind, Iroha, Kaori, Seira, Kokoa, Akisa, Ao, Aka, Eriza, Riri, Hanabi, Marianne, Iko, En01, En02,
           En03, En04, En05, Siren, Arachne, Drake, Bit)

enum class BattleMotion { Idle, Death, Arts, Magic, Support, Hit };
ENUM_NAMES(BattleMotion, Idle, Death, Arts, Magic, Support, Hit)

enum class ScaleKind { S = 10, M = 20, L = 30 };
// The values are 10, 20 and 30, not positions in the list.
ENUM_NAMES(ScaleKind, S, M, L)

}  // namespace Define::Puppet
