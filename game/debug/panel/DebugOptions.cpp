/*
 * Builds the entries of the debug panel as closures over the game's managers, spread over three
 * pages. Getters read the live state at each call, and setters write it back; the quality entries
 * edit the current rows in place and then publish or apply the change. Some closures hold `this`
 * or a reference to a Group member, so this object must stay where it is for as long as the panel
 * keeps the entries. Scene changes close the panel first and then go on frame by frame.
 */
#include "game/debug/panel/DebugOptions.h"

#include <bit>

#include "engine/app/Time.h"
#include "engine/files/AppInfo.h"
#include "engine/files/Device.h"
#include "engine/files/LogNotice.h"
#include "engine/files/Prefs.h"
#include "engine/render/LightBeam.h"
#include "engine/render/Particles.h"
#include "engine/render/Screen.h"
#include "engine/stream/Sources.h"
#include "game/boot/linkage/CoordinationApi.h"
#include "game/core/LogUtility.h"
#include "game/core/define/ConfiguredText.h"
#include "game/data/DataManager.h"
#include "game/data/DelvoConnectionManager.h"
#include "game/data/PlayerPrefsManager.h"
#include "game/debug/MockSuffix.h"
#include "game/debug/panel/DebugPanel.h"
#include "game/framework/Common.h"
#include "game/framework/component/CanvasBase.h"
#include "game/framework/window/SceneTransitionManager.h"
#include "game/framework/window/WindowManager.h"
#include "game/net/ServerSwitch.h"
#include "game/net/records/Account.h"
#include "game/services/ExternalPage.h"

namespace {

using EffectRow = GameQualityTable::EffectQualitySetting;

// These names are looked up with engine::Find, so they must match the objects in the scenes.
constexpr const char* BackgroundName = "Stage";
constexpr const char* PuppetContainerName = "puppet_container";
constexpr const char* BattleUiNames[] = {"playable_hud_controller", "battle_header_screen", "quest_footer_screen"};

// The game lets only errors into the log; what a developer asks for passes all the same.
void Tell(const std::string& text) { engine::Log::Notice(text, "debug"); }

// Kind stays Button by default, and Get and Set stay empty, so nothing may ask such an entry for a
// value.
DebugEntry ButtonEntry(std::string name, int sort, std::function<void()> press) {
  return {.Name = std::move(name), .SortPriority = sort, .Press = std::move(press)};
}

// The bool functions are stored in the entry's double ones: true reads as 1, and a number other
// than 0 sets true.
DebugEntry SwitchEntry(std::string name, int sort, std::function<bool()> get, std::function<void(bool)> set) {
  return {std::move(name), sort, DebugEntry::EntryKind::Switch, {}, std::move(get), std::move(set)};
}

// Callers may pass functions of int or float, and the double is converted on each call. An int
// setter cuts off the fraction, so named steps rely on an increment of 1.
DebugEntry NumberEntry(std::string name, int sort, DebugEntry::Range range, std::function<double()> get,
                       std::function<void(double)> set) {
  return {std::move(name), sort, DebugEntry::EntryKind::Number, {}, std::move(get), std::move(set), std::move(range)};
}

// Gives the rows themselves and not a copy, so writes through it change the quality in use. A
// quality must have been chosen before.
DataManager::GameQualitySetting& CurrentRows() { return *Common::Data().CurrentQuality.Value(); }

template <class T>
void SetEffect(T EffectRow::*member, T value) {
  // The edit leaves the pointer in CurrentQuality the same, so the value is set again by
  // SetForced, as a plain set could pass for no change.
  CurrentRows().EffectQualitySetting.*member = value;
  Common::Data().CurrentQuality.SetForced(Common::Data().CurrentQuality.Value());
}

DebugEntry EffectSwitch(std::string name, int sort, bool EffectRow::*member) {
  return SwitchEntry(
      std::move(name), sort, [=] { return CurrentRows().EffectQualitySetting.*member; },
      [=](bool isOn) { SetEffect(member, isOn); });
}

// Scales the width and derives the height from the native aspect: 1000 by 2000 at 0.5 gives 500
// and 2 * 500 = 1000. Both are cut to whole pixels. The ratio is stored as well, since the entry's
// getter reads it from the rows.
void SetResolutionShare(float ratio) {
  auto width = static_cast<float>(engine::Screen::NativeWidth()),
       height = static_cast<float>(engine::Screen::NativeHeight());
  CurrentRows().GraphicQualitySetting.ResolutionRatio = ratio;
  engine::Screen::SetResolution(static_cast<int>(ratio * width), static_cast<int>(height / width * (ratio * width)));
}

// Takes the number of samples, not the step of the slider; the same number is stored as the enum's
// value and given to the screen.
void SetAntialias(int samples) {
  CurrentRows().EffectQualitySetting.Antialias = static_cast<AntialiasKind>(samples);
  engine::Screen::SetMultiSample(samples);
}

// WithMockSuffix strips the endings that are there before it adds one, so repeated switching can't
// pile them up: "a/v1" stays "a/v1" with the mock and becomes "a" without it.
void SetUseMock(bool usesMock) {
  Common::PlayerPrefs().SetUseMock(usesMock);
  ServerSwitch().SetIpEndPoint(WithMockSuffix(Common::PlayerPrefs().IpEndPoint(), usesMock));
}

void OpenDebugMenu() {
  PlayerPrefsManager& preferences = Common::PlayerPrefs();
  ExternalPage::Open(preferences.IpEndPoint() + "/Debug?debugUserId=" + std::to_string(preferences.DebugMyUserId()) +
                     "&pf=google");
}

void ShowDelvoInfo() {
  Tell("DelvoAppId: " + std::to_string(Common::Delvo().AppId()) + " / DelvoVersion: " + engine::AppInfo::Version());
}

void ShowSystemInfo() {
  for (auto& [label, value] : engine::Device::Report()) Tell(label + ": " + value);
}

}  // namespace

// The order here is the order of the tabs, and the first page is the one shown at the first
// opening.
std::vector<DebugPage> DebugOptions::Entries() {
  return {{"General", GeneralEntries()}, {"Move Scene", SceneEntries()}, {"Quality", QualityEntries()}};
}

// The panel sorts by the second argument and keeps this order among equals, so TimeScale stands
// before FrameRate, both with 0.
std::vector<DebugEntry> DebugOptions::GeneralEntries() {
  return {
      NumberEntry("TimeScale", 0, {0, 10, 0.1}, engine::Time::Scale, engine::Time::SetScale),
      NumberEntry("FrameRate", 0, {0, 360, 1}, engine::Screen::TargetFrameRate, engine::Screen::SetTargetFrameRate),
      SwitchEntry(
          "UseMock", 2, [] { return Common::PlayerPrefs().UseMock(); }, SetUseMock),
      NumberEntry(
          "PinAlignment", 11, {0, 3, 1, {"TopLeft", "TopRight", "BottomLeft", "BottomRight"}},
          [this] { return _panel.TriggerCorner(); }, [this](int corner) { _panel.SetTriggerCorner(corner); }),
      ButtonEntry("Open DebugMenu", 1, OpenDebugMenu),
      ButtonEntry("DelvoInfo", 1, ShowDelvoInfo),
      ButtonEntry("SystemInfo", 1, ShowSystemInfo),
      ButtonEntry("Reload", 1,
                  [] {
                    // Reloading needs a current window, and there may be none.
                    if (Common::Window().CurrentWindow()) Common::Window().Reload();
                  }),
      ButtonEntry("DisplayUserId", 1, [] { Tell(Common::PlayerPrefs().MyUserId()); }),
      ButtonEntry("DisplayApiUrl", 2, [] { Tell("ServerUrl ==> " + Common::PlayerPrefs().IpEndPoint()); }),
      ButtonEntry("DeletePlayerPrefs", 3, engine::Prefs::DeleteAll),
      ButtonEntry("SendCrashReportTestLog", 3, [] { LogUtility::LogError("a test of the crash report"); }),
      ButtonEntry("Account Coordination", 12, [this] { AccountCoordination(); }),
  };
}

std::vector<DebugEntry> DebugOptions::SceneEntries() {
  return {
      ButtonEntry("GoToDebugTitle", 3, [this] { ChangeScene([] { engine::SwitchScene(Define::Scene::DebugTitle); }); }),
      ButtonEntry("GoToTitle", 4, [] { Common::Server().GoToTitle(); }),
      ButtonEntry("GoToBoot", 5,
                  [this] { ChangeScene([] { Common::SceneTransition().LoadSceneDirect(Define::Scene::Boot); }); }),
  };
}

std::vector<DebugEntry> DebugOptions::QualityEntries() {
  // The group is marked before the search, so a search that finds nothing isn't repeated either.
  // It runs at the first switching, not when the entries are built.
  auto allOf = [](auto find) {
    return [find](Group& group) {
      if (std::exchange(group.IsCollected, true)) return;
      for (auto& component : find()) group.Objects.push_back(component->SceneObject());
    };
  };
  // Searches again once the object it held is gone, as after a change of scene. While the object
  // is hidden, the kept reference spares a new search.
  auto named = [](const char* name) {
    return [name](Group& group) {
      if (group.Objects.empty() || !group.Objects[0]) group.Objects = {engine::Find(name)};
    };
  };
  // A name that isn't found leaves an empty reference in the list, which GroupSwitch passes over.
  auto battleUi = [](Group& group) {
    if (std::exchange(group.IsCollected, true)) return;
    for (const char* name : BattleUiNames) group.Objects.push_back(engine::Find(name));
  };
  // Antialias shows a step but stores a number of samples. Reading 8 gives bit_width(8 / 2) = 3,
  // and reading 1 gives bit_width(0) = 0; writing step 3 gives 1 << 3 = 8.
  return {
      NumberEntry(
          "GraphicResolutionRatio", 0, {0, 1, 0.1}, [] { return CurrentRows().GraphicQualitySetting.ResolutionRatio; },
          SetResolutionShare),
      NumberEntry(
          "Antialias ( x1 x2 x4 x8 )", 0, {0, 3, 1, {"x1", "x2", "x4", "x8"}},
          [] { return std::bit_width(static_cast<unsigned>(CurrentRows().EffectQualitySetting.Antialias) / 2); },
          [](int step) { SetAntialias(1 << step); }),
      NumberEntry(
          "PuppetViewer Quality", 1, {0, 1, 0.025},
          [] { return CurrentRows().EffectQualitySetting.PuppetViewerQuality; },
          [](float quality) { SetEffect(&EffectRow::PuppetViewerQuality, quality); }),
      EffectSwitch("Use Glow", 2, &EffectRow::UseMKGlow),
      GroupSwitch("Use Particle", 3, _particles, allOf(engine::FindAll<engine::Particles>)),
      GroupSwitch("Use LightBeam", 3, _lightBeams, allOf(engine::FindAll<engine::LightBeam>)),
      EffectSwitch("Use SwingBone", 4, &EffectRow::UseSwingBone),
      EffectSwitch("Use AdventParticle", 5, &EffectRow::UseAdventParticle),
      EffectSwitch("Use SpotLight", 7, &EffectRow::UseSpotLight),
      GroupSwitch("Display Background", 8, _background, named(BackgroundName)),
      GroupSwitch("Display Battle Characters", 9, _characters, named(PuppetContainerName)),
      GroupSwitch("Display Battle UI", 10, _battleUi, battleUi),
  };
}

// The getter tells what was last chosen here, not whether the objects are active. The group is
// captured by reference, so its state outlasts the copies of the entry that the views make.
DebugEntry DebugOptions::GroupSwitch(std::string name, int sort, Group& group, std::function<void(Group&)> collect) {
  auto set = [&group, collect](bool isOn) {
    group.IsOn = isOn;
    collect(group);
    for (auto& object : group.Objects) {
      // An object collected earlier may have been destroyed since.
      if (object) object->SetActive(isOn);
    }
  };
  return SwitchEntry(
      std::move(name), sort, [&group] { return group.IsOn; }, set);
}

// What is closed goes at the end of its frame, and the new scene must not find it.
void DebugOptions::ChangeScene(void (*load)()) {
  _panel.SetOpen(false);
  // The canvas is closed and the managers are cleaned up one frame later, and the scene is loaded
  // one frame after that. Both waits belong to the panel, which is kept across scenes, so closing
  // the canvas doesn't end them.
  engine::NextFrame().Subscribe(_panel, [this, load] {
    if (auto canvas = engine::FindFirst<CanvasBase>()) canvas->Close();
    Common::Cleanup();
    engine::NextFrame().Subscribe(_panel, [load] { load(); });
  });
}

// Registers with the password from the settings; if that is empty, it names the missing key and
// sends nothing. The user ID is read only when the answer has come.
void DebugOptions::AccountCoordination() {
  constexpr Define::ConfiguredText testPassword{"Debug.TestPassword"};
  std::string password = testPassword;
  if (password.empty()) return Tell(std::string("the settings have no ") + testPassword.Key);
  CoordinationApi().Register({password}).Subscribe(_panel, [] { Tell("ID : " + Common::PlayerPrefs().MyUserId()); });
}
