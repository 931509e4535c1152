/*
 * Holds the folders and whole paths from which templates, tables and guides are addressed. Folders
 * for loading end with a slash so that a name can be appended directly, while whole paths and
 * build locations have none. Nested folders are written out in full instead of being built from
 * their parents, so renaming a parent means editing each string that repeats it.
 */
#pragma once

namespace Define {

// Folders of templates and tables. A table's path is Csv, then its folder, then its name.
namespace Path {

inline constexpr const char* Root = "Prefab/";
inline constexpr const char* Asset = "Assets/";
inline constexpr const char* FileCache = "FileCache/";
inline constexpr const char* Texture = "Texture/";
// Repeats the text of Root; a changed Root would not carry over to it.
inline constexpr const char* SkillPrefab = "Prefab/Battle/Skill/";
inline constexpr const char* StreamingAssets = "StreamingAssets/";
// The guide of the home screen shows the order: "Csv/", "Guide/" and "home" make "Csv/Guide/home".
inline constexpr const char* Csv = "Csv/";
inline constexpr const char* TextCsv = "Text/";
inline constexpr const char* GuideCsv = "Guide/";
inline constexpr const char* BattleCsv = "Battle/";
// Already contains the Battle folder, so it takes the place of BattleCsv in a path and is not
// added after it.
inline constexpr const char* BattleMonsterCsv = "Battle/Monster/";
inline constexpr const char* BattleUserCsv = "Battle/User/";
inline constexpr const char* CharacterCsv = "Character/";
inline constexpr const char* HomeCsv = "Home/";
inline constexpr const char* CardCsv = "Card/";
// A whole path, not a folder, hence no slash at the end. Name::Master::CorvaneSetting has the same
// text.
inline constexpr const char* CorvaneSettingPath = "ScriptableObject/CorvaneSetting";

// Of builds and of the editor; the game reads none of them.
inline constexpr const char* DefaultAndroidBuildPath = "Build/Android/corvane.apk";
inline constexpr const char* DefaultIosBuildPath = "Build/iOS";
inline constexpr const char* DefaultWebGLBuildPath = "Build/WebGL";
inline constexpr const char* WebGLBuildDebugScenePath = "Assets/Scene/DebugTitle.scene";
inline constexpr const char* BundleIdentifier = "lumiveil.client";
inline constexpr const char* Sample = "Sample";
inline constexpr const char* EditorDefaultResources = "Editor Default Resources";
// Begins with the texts of Asset and StreamingAssets, written out again.
inline constexpr const char* AssetBundleOutputDirectory = "Assets/StreamingAssets/AssetBundleResource/Android";

namespace Prefab {

inline constexpr const char* Manager = "Prefab/Manager/";
inline constexpr const char* Camera = "Prefab/Camera/";

namespace Canvas {
// Canvas::Root already starts with "Prefab/"; putting Path::Root before it would double that
// folder.
inline constexpr const char* Root = "Prefab/Canvas/";
inline constexpr const char* Main = "Prefab/Canvas/Main/";
inline constexpr const char* Tools = "Prefab/Canvas/Tools/";
inline constexpr const char* Battle = "Prefab/Canvas/Battle/";
}  // namespace Canvas

namespace Common {
inline constexpr const char* Root = "Prefab/Common/";
}  // namespace Common

namespace Db {
// Unlike the other folders in this namespace, its text does not begin with "Prefab/".
inline constexpr const char* Root = "Db/";
}  // namespace Db

}  // namespace Prefab

}  // namespace Path

// The first-visit guide of a screen is the guide table of that name.
namespace GuidePass {
// The bare folder, equal to Path::GuideCsv. The entries below already include it, so they need
// just Path::Csv before them, not the guide folder again.
inline constexpr const char* Master = "Guide/";
inline constexpr const char* Home = "Guide/home";
inline constexpr const char* Tutorial6_1 = "Guide/tutorial_6_1";
inline constexpr const char* Tutorial6_2 = "Guide/tutorial_6_2";
inline constexpr const char* Tutorial4_1 = "Guide/tutorial_4_1";
inline constexpr const char* Tutorial4_2 = "Guide/tutorial_4_2";
inline constexpr const char* Episode = "Guide/episode";
inline constexpr const char* Sabbath = "Guide/sabbath";
// The table is quest_2, though the identifier has no number.
inline constexpr const char* Quest = "Guide/quest_2";
inline constexpr const char* CardExchange = "Guide/card_exchange";
inline constexpr const char* Room = "Guide/room";
inline constexpr const char* RuneExchange = "Guide/rune_exchange";
inline constexpr const char* Deck = "Guide/deck";
inline constexpr const char* Card = "Guide/card";
inline constexpr const char* CardCatalog = "Guide/card_catalog";
// A name of its own, yet also the beginning of tutorial_6_1 and tutorial_6_2. Compare whole names,
// since a prefix test would take those two for this one; tutorial_4 is alike.
inline constexpr const char* Tutorial6 = "Guide/tutorial_6";
inline constexpr const char* Tutorial4 = "Guide/tutorial_4";
inline constexpr const char* NymphEvent = "Guide/nymph_event";
inline constexpr const char* RuneEvent = "Guide/rune_event";
inline constexpr const char* TowerEvent = "Guide/tower_event";
inline constexpr const char* TeamRaid = "Guide/team_raid";
inline constexpr const char* Team = "Guide/team";
inline constexpr const char* BoxGachaEvent = "Guide/box_gacha_event";
inline constexpr const char* RuneCraft = "Guide/rune_craft";
}  // namespace GuidePass

}  // namespace Define
