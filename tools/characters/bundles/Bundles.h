#pragma once
#include <filesystem>

#include "tools/characters/cast/Costume.h"
#include "tools/characters/creatures/Creature.h"
#include "tools/characters/head/Expressions.h"
#include "tools/characters/motion/Repertoire.h"
#include "tools/characters/things/Props.h"

// Each call writes bundles of its own below the content's folder, so that all can run side by side.
namespace characters {

using Content = std::filesystem::path;

enum class PuppetKind { Facial, Burst, Simple };

// The names that the presets give. An imp has only simple sets, the others the two other kinds.
std::string FaceName(const Person& person, PuppetKind kind);
std::string HairName(const Person& person, bool isDressed, PuppetKind kind);
inline const char* HairStyleName(bool isDressed) { return isDressed ? "dressed" : "usual"; }
inline std::string WeaponName(const Person& person) { return "wp_" + person.Name; }
inline constexpr const char* PhoneName = "phone";

void WriteFaces(const Content& content, const Person& person);
void WriteHair(const Content& content, const Person& person, bool isDressed);
void WriteExHeadParts(const Content& content);
void WriteCostume(const Content& content, const Costume& costume);
void WriteSkins(const Content& content, const Creature& creature);
void WriteWeaponRack(const Content& content);
void WriteProp(const Content& content, const Prop& prop);
void WriteMotions(const Content& content, const Repertoire& repertoire);
void WriteFaceMotions(const Content& content);

// The eleven presets.
void WritePresets(const Content& content);
// Those of the game server that name motions.
void WriteMotionTables(const Content& content);
// The nine puppets and the material rack, which are built into the game.
void WriteTemplates(const Content& content);

}  // namespace characters
