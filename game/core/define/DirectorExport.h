/*
 * Compile-time strings for the asset export: five folder roots under two resource trees, then one
 * nested namespace for each direction or sound set. A group pairs a package name with the source
 * paths that belong to it, and the same identifier, PackageName, recurs in every group. The group
 * paths are written out in full instead of being built from the roots, so moving a folder means
 * editing the root and each path below it. Nothing here checks that a path exists.
 */
#pragma once

// What the editor exports the directions' assets from. The game reads none of it.
namespace Define::DirectorExport {

// The roots end in a slash, so a file name can be appended directly: this one plus "Prefab/a.xml"
// gives "Assets/ClientResources/Resources/Prefab/a.xml".
inline constexpr const char* ResourcesPath = "Assets/ClientResources/Resources/";
inline constexpr const char* OutResourcesPath = "Assets/ClientResources/OutResources/";
inline constexpr const char* PrefabPath = "Assets/ClientResources/Resources/Prefab/";
inline constexpr const char* TimelinePath = "Assets/ClientResources/Resources/Timeline/";
inline constexpr const char* ScriptableObjectPath = "Assets/ClientResources/Resources/ScriptableObject/";
// ScriptableObject exists under both trees, and the two constants differ only in "OutResources"
// against "Resources"; a swap still compiles and points at the other folder.
inline constexpr const char* OutScriptableObjectPath = "Assets/ClientResources/OutResources/ScriptableObject/";

namespace InBattle {
// Keep this qualified as InBattle::PackageName at the point of use. Pulling two groups in with
// using-directives would make the bare name ambiguous.
inline constexpr const char* PackageName = "BattleAssets.package";
// The same word as the stem of the prefab's file name below, so renaming the prefab touches both
// strings.
inline constexpr const char* CameraWorkName = "camera_timeline";
inline constexpr const char* CameraControllerPrefab = "Assets/ClientResources/Resources/Prefab/camera_timeline.xml";
// Carries neither an extension nor a closing slash, unlike the .xml paths around it; joining a
// file name to it needs a "/" first.
inline constexpr const char* CameraTimeline = "Assets/ClientResources/Resources/Timeline/CameraTimeline";
inline constexpr const char* CharactorLocator =
    "Assets/ClientResources/Resources/ScriptableObject/CharactorLocator.xml";
inline constexpr const char* CameraTimelineMaster =
    "Assets/ClientResources/Resources/ScriptableObject/CameraTimelineMaster.xml";
inline constexpr const char* SkillTimelineMaster =
    "Assets/ClientResources/Resources/ScriptableObject/SkillTimelineMaster.xml";
inline constexpr const char* CameraFixedPoint =
    "Assets/ClientResources/Resources/ScriptableObject/CameraFixedPoint.xml";
// The one path of this group that lies in the OutResources tree, so code that strips or compares
// the ResourcesPath prefix will not match it.
inline constexpr const char* Noise = "Assets/ClientResources/OutResources/ScriptableObject/Noise";
inline constexpr const char* MotionFadeMaster =
    "Assets/ClientResources/Resources/ScriptableObject/MotionFadeMaster.xml";
// Lies outside Assets/ClientResources altogether, so none of the roots above is a prefix of it.
inline constexpr const char* SkillTimelineAssets = "Assets/Sample/SandBox/BattleTimeline";
}  // namespace InBattle

namespace BattleStart {
inline constexpr const char* PackageName = "BattleStartDirectorAssets.package";
inline constexpr const char* StartTimelineControllerPrefab =
    "Assets/ClientResources/Resources/Prefab/battle_start_timeline_controller.xml";
inline constexpr const char* BattleStartTimeline = "Assets/ClientResources/Resources/Timeline/BattleStartTimeline";
// Differs from the timeline above by the suffix "Asset", the folder and the extension: this is a
// single .xml under ScriptableObject, the other an entry under Timeline.
inline constexpr const char* BattleStartTimelineAsset =
    "Assets/ClientResources/Resources/ScriptableObject/BattleStartTimelineAsset.xml";
}  // namespace BattleStart

namespace BattleVictory {
inline constexpr const char* PackageName = "BattleVictoryDirectorAssets.package";
// The identifier speaks of camera work, but the file is the victory timeline controller; search
// for the file name when tracing its use.
inline constexpr const char* VictoryCameraWorkPrefab =
    "Assets/ClientResources/Resources/Prefab/battle_victory_timeline_controller.xml";
inline constexpr const char* BattleVictoryTimeline = "Assets/ClientResources/Resources/Timeline/BattleVictoryTimeline";
inline constexpr const char* VictoryTimelineStore =
    "Assets/ClientResources/Resources/ScriptableObject/VictoryTimelineStore.xml";
}  // namespace BattleVictory

namespace SpecialPickup {
inline constexpr const char* PackageName = "SpecialPickupDirectorAssets.package";
inline constexpr const char* SpecialPickupPrefab =
    "Assets/ClientResources/Resources/Prefab/special_pickup_timeline_controller.xml";
inline constexpr const char* SpecialPickupTimeline = "Assets/ClientResources/Resources/Timeline/SpecialPickupTimeline";
inline constexpr const char* SpecialPickupTimelineAsset =
    "Assets/ClientResources/Resources/ScriptableObject/SpecialPickupTimelineAsset.xml";
}  // namespace SpecialPickup

namespace StartMetamorphosis {
// The package name starts with "BattleStart" although the namespace does not, so it is easily
// taken for the one in the BattleStart group.
inline constexpr const char* PackageName = "BattleStartMetamorphosisDirectorAssets.package";
inline constexpr const char* MetamorphosisPrefab =
    "Assets/ClientResources/Resources/Prefab/battle_start_metamorphosis_controller.xml";
// This group has a prefab and a timeline but no ScriptableObject entry, so code that handles the
// groups alike can't count on one.
inline constexpr const char* MetamorphosisTimeline = "Assets/ClientResources/Resources/Timeline/MetamorphosisTimeline";
}  // namespace StartMetamorphosis

namespace Home {
inline constexpr const char* PackageName = "HomeFlyThroughAssets.package";
inline constexpr const char* HomeCameraPath = "Assets/ClientResources/Resources/ScriptableObject/HomeCameraPath.xml";
inline constexpr const char* FlyThroughPrefab =
    "Assets/ClientResources/Resources/Prefab/home_fly_through_camera_controller.xml";
inline constexpr const char* FlyThroughTimeline = "Assets/ClientResources/Resources/Timeline/FlyThroughTimeline";
}  // namespace Home

namespace Sidereon {
inline constexpr const char* PackageName = "SidereonDynamicAssets.package";
inline constexpr const char* SidereonPrefab =
    "Assets/ClientResources/Resources/Prefab/sidereon_dynamic_timeline_controller.xml";
// One letter apart from SidereonTimeline below, yet a different thing: an .xml under
// ScriptableObject, where the other is a path under Timeline without extension.
inline constexpr const char* SidereonTimelineAssets =
    "Assets/ClientResources/Resources/ScriptableObject/SidereonTimelineAssets.xml";
inline constexpr const char* SidereonTimeline = "Assets/ClientResources/Resources/Timeline/SidereonTimeline";
}  // namespace Sidereon

namespace Sound {
inline constexpr const char* PackageName = "SEAssets.package";
// The sole source path of the group; there is no prefab or timeline to go with it.
inline constexpr const char* JukeBox = "Assets/ClientResources/Resources/ScriptableObject/JukeBox.xml";
}  // namespace Sound

}  // namespace Define::DirectorExport
