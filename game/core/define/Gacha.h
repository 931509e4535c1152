/*
 * Names, positions and timing for the performance of a draw, together with the two functions that
 * pick a character's motion. The strings fall into three sets: the spheres' skins and animations,
 * the tracks, clips and markers of the timeline, and the motions per character. They are lookup
 * keys, so each has to match the asset or timeline it names letter by letter. The motion constants
 * feed the tables behind GetPoseName and GetIdleName, where their order matters.
 */
#pragma once
#include <string>
#include <vector>

#include "engine/math/Vectors.h"

namespace CorvaneServer {
// Declaring the enum without its enumerators is enough for the two functions below and keeps the
// record headers out of this one; code that names a character still has to include them.
enum class CharacterKind;
}

// The performance that shows what was drawn.
namespace Define::Gacha {

// A sphere's skin is the prefix and a colour.
inline constexpr const char* SkinNamePrefix = "skins_sphere01_01_";
// Only the colour is stored, so the prefix has to be put in front: "blue" becomes
// "skins_sphere01_01_blue". As a vector of strings it is built at start-up, unlike the constexpr
// values around it, so the initialisers of other globals should not rely on it.
inline const std::vector<std::string> SkinNames = {"blue", "green", "orange", "pink", "purple", "red", "yellow"};
// The two aura names differ only in the last letter, R for rainbow and G for gold.
inline constexpr const char* SphereAuraRainbowName = "anim_sphere01_00_effectR";
inline constexpr const char* SphereAuraGoldName = "anim_sphere01_00_effectG";
inline constexpr const char* SphereStartAnimName = "anim_sphere01_01_start";
inline constexpr const char* SphereLoopAnimName = "anim_sphere01_01_loop";
inline constexpr const char* SphereFinishAnimName = "anim_sphere01_01_fin";
inline constexpr float SphereMaxWaitTime = 0.8f;  // seconds

// Where the spheres of 3, 5 and 10 draws stand.
inline constexpr engine::Vec2 SphereThreePositions[] = {{0, 160}, {-150, -100}, {150, -100}};
// A regular pentagon of radius 180 around the origin, rounded to whole units: (-171, 56) lies
// about 179.9 away. The list starts at x = 0 and goes through the negative x side first.
inline constexpr engine::Vec2 SphereFivePositions[] = {{0, 180}, {-171, 56}, {-106, -146}, {106, -146}, {171, 56}};
// Ten points at steps of 36 degrees on a circle of radius 200, in the same direction as the five;
// (-118, 162) lies about 200.4 from the centre. The index is the place on the circle, so
// reordering the entries changes which sphere stands where.
inline constexpr engine::Vec2 SphereTenPositions[] = {{0, 200},  {-118, 162}, {-190, 62}, {-190, -62}, {-118, -162},
                                                      {0, -200}, {118, -162}, {190, -62}, {190, 62},   {118, 162}};

// Tracks, clips and markers of the timeline.
inline constexpr const char* TimeMachineTrack = "Time Machine Track";
inline constexpr const char* TimeMachineOneTrack = "Time Machine One Track";
inline constexpr const char* PuppetActiveTrack = "Puppet Active Track";
inline constexpr const char* PuppetAnimationTrack = "Puppet Animation Track";
inline constexpr const char* VoiceTrack = "Voice Track";
inline constexpr const char* FallAnimationClip = "fall";
inline constexpr const char* PoseAnimationClip = "pose";
inline constexpr const char* IdleAnimationClip = "idle";
// Easily confused with JumpCMarker below, whose text "jump_part_c" is the tail of this one; a
// search by substring would find both.
inline constexpr const char* JumpToMarkerJumpPartC = "jump_to_jump_part_c";
inline constexpr const char* GachaVoiceClip = "gacha voice";
inline constexpr const char* LoopAMarker = "loop_a";
inline constexpr const char* JumpCMarker = "jump_part_c";
inline constexpr const char* SkipPartCMarker = "skip_part_c";

inline constexpr int PuppetLayer = 8;
// A path with a slash between the levels: hips is looked up below Joint_root, not by its bare
// name.
inline constexpr const char* PuppetHips = "Joint_root/hips";

// Motions. The number behind "ch" is the character's in hexadecimal digits.
inline constexpr const char* Fall = "ch@gacha_o";  // of all characters
// The digits continue past 9 with letters, so character 10 is "ch0a", 11 is "ch0b" and 12 is
// "ch0c"; writing "ch10" would mean number 16.
inline constexpr const char* IrohaPose = "ch01@focus-appeal01_o";
inline constexpr const char* KaoriPose = "ch02@focus-appeal01_o";
inline constexpr const char* SeiraPose = "ch03@focus-appeal01_o";
inline constexpr const char* KokoaPose = "ch04@focus-appeal01_o";
inline constexpr const char* AkisaPose = "ch05@focus-appeal01_o";
inline constexpr const char* AoPose = "ch06@focus-appeal01_o";
inline constexpr const char* AkaPose = "ch07@focus-appeal01_o";
inline constexpr const char* ErizaPose = "ch08@focus-appeal01_o";
inline constexpr const char* RiriPose = "ch09@focus-appeal01_o";
inline constexpr const char* HanabiPose = "ch0a@focus-appeal01_o";
inline constexpr const char* MariannePose = "ch0b@focus-appeal01_o";
inline constexpr const char* IkoPose = "ch0c@focus-appeal01_o";
// The idles repeat the prefixes of the poses and differ behind the "@": "focus-appeal02_l" in
// place of "focus-appeal01_o".
inline constexpr const char* IrohaIdle = "ch01@focus-appeal02_l";
inline constexpr const char* KaoriIdle = "ch02@focus-appeal02_l";
inline constexpr const char* SeiraIdle = "ch03@focus-appeal02_l";
inline constexpr const char* KokoaIdle = "ch04@focus-appeal02_l";
inline constexpr const char* AkisaIdle = "ch05@focus-appeal02_l";
inline constexpr const char* AoIdle = "ch06@focus-appeal02_l";
inline constexpr const char* AkaIdle = "ch07@focus-appeal02_l";
inline constexpr const char* ErizaIdle = "ch08@focus-appeal02_l";
inline constexpr const char* RiriIdle = "ch09@focus-appeal02_l";
inline constexpr const char* HanabiIdle = "ch0a@focus-appeal02_l";
inline constexpr const char* MarianneIdle = "ch0b@focus-appeal02_l";
inline constexpr const char* IkoIdle = "ch0c@focus-appeal02_l";

// Without a motion of the character that of Iroha, and an error line.
const char* GetPoseName(CorvaneServer::CharacterKind characterKind);
// Looks up the idle in the same way, with the same fallback: character 3 gives
// "ch03@focus-appeal02_l".
const char* GetIdleName(CorvaneServer::CharacterKind characterKind);

}  // namespace Define::Gacha
