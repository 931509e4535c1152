#include <algorithm>

#include "engine/files/DateTime.h"
#include "engine/testing/Player.h"
#include "engine/testing/Road.h"
#include "engine/testing/ScreenSearch.h"
#include "game/core/define/Window.h"
#include "game/data/PlayerPrefsManager.h"
#include "game/framework/Common.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/framework/window/SceneTransitionManager.h"
#include "server/GameServer.h"
#include "server/core/Scenario.h"
#include "server/core/Situation.h"
#include "tools/road/Downloads.h"
#include "tools/road/RoadWorld.h"

namespace {

constexpr float Glance = 0.25f, LongestBoot = 120, Uncovering = 1;  // seconds

bool ShowsText(std::string_view part) {
  return std::ranges::any_of(engine::detail::VisibleTexts(),
                             [&](auto& shown) { return shown.Text.find(part) != part.npos; });
}

bool AsksToDownload() { return ShowsText("追加データのダウンロード"); }
bool HasDownloaded() { return ShowsText("タップするとスキップ"); }

// Also when it has a question of its own, as about an unfinished battle.
bool IsBootOver() {
  SceneTransitionManager& transition = Common::SceneTransition();
  const std::string& scene = transition.CurrentSceneName();
  if (transition.IsChanging() || scene.empty() || scene == Define::Scene::Title) return false;
  return scene != Define::Scene::Boot || Common::PopUp().IsOpen();
}

void PassBootUntil(engine::Player& player, bool (*isDone)()) {
  for (float passed = 0; !isDone(); passed += Glance) {
    if (passed > LongestBoot) throw engine::PlayerFault("the boot does not go on\n" + engine::Player::DescribeScreen());
    player.Pass(Glance);
  }
}

// From the title to where the login leads, with all that a new installation is asked on the way.
void LogInFromTitle(engine::Player& player) {
  player.Wait("tap_area");
  Common::PlayerPrefs().SetAgreedVersionOfTermsOfService(server::Scenario().TermsVersion);
  player.Tap("tap_area");
  PassBootUntil(player, [] { return AsksToDownload() || IsBootOver(); });
  if (AsksToDownload()) {
    player.Tap("OK");
    PassBootUntil(player, HasDownloaded);
    player.Tap("next_button");
    PassBootUntil(player, IsBootOver);
  }
  player.Pass(Uncovering);
}

// On a new device, which remembers nothing of what the road has done before. It shows the situation's time too, so that
// later words mean the same on both clocks.
void EnterSituation(engine::Player& player, const std::string& name) {
  RoadWorld& world = RoadWorld::Current();
  engine::DateTime time = engine::DateTime::Parse(server::Situation::Get(name).Time).value();
  if (engine::DateTime::Now() != time) world.ReinstallGame(time);
  world.Server().BeginSituation(name);
  InstallDownloads(world.Options().Data);
  LogInFromTitle(player);
}

const engine::RoadWords situationWords{{"situation", EnterSituation}, {"log in", LogInFromTitle}};

}  // namespace
