/*
 * Gives road scripts their words for the world around the game: the server and the game through
 * RoadWorld, the network through SetNetwork, and screens through the window manager. Only "confirm
 * until" and "network on" use the player they are given, and both let time pass before they
 * return. What a network word sets outlasts the word, until another one replaces it.
 */
#include <algorithm>

#include "engine/math/Numbers.h"
#include "engine/net/AnswerDelay.h"
#include "engine/net/Reachability.h"
#include "engine/testing/Player.h"
#include "engine/testing/Road.h"
#include "engine/testing/ScreenSearch.h"
#include "game/framework/Common.h"
#include "game/framework/window/TransitionCode.h"
#include "game/framework/window/WindowManager.h"
#include "server/GameServer.h"
#include "tools/road/Downloads.h"
#include "tools/road/RoadWorld.h"

namespace {

float ServerDelay(const engine::WebHeaders& headers) {
  auto delay = headers.find(server::DelayHeader);
  return delay == headers.end() ? 0 : engine::ParseFloat(delay->second).value();  // none: the answer was lost
}

// Replaces both settings at once, so no network word inherits from the one before: "network slow"
// after "network off" also lifts the lost connection, and a call without a delay drops the old
// one.
void SetNetwork(std::optional<engine::NetworkKind> kind, std::function<float(const engine::WebHeaders&)> delay = {}) {
  engine::SetReachability(kind);
  engine::SetAnswerDelay(std::move(delay));
}

// What is asked for again by itself arrives at once, such as the pictures of a screen that stands already.
void BringNetworkBack(engine::Player& player) {
  SetNetwork({});
  player.Pass(0.5f);
}

// One free object of that name is enough. While touches are off nothing counts as in reach, even
// if it is visible.
bool IsInReach(const std::string& name) {
  return engine::detail::AreTouchesOn() &&
         std::ranges::any_of(engine::detail::VisibleObjectsCalled(name),
                             [](const auto& object) { return engine::detail::FreePlace(*object).has_value(); });
}

// What lies below the notices is in reach for a moment between two of them.
void ConfirmUntil(engine::Player& player, const std::string& name) {
  constexpr float glance = 0.5f, rest = 2, longest = 120;  // seconds
  // Four good looks in a row are needed, 0.5 to 2 seconds; a single miss sets free back to 0. The
  // tap comes before the pause, so a notice has half a second to go before the look.
  for (float passed = 0, free = 0; free < rest; passed += glance) {
    if (passed > longest) throw engine::PlayerFault(name + " stays out of reach\n" + engine::Player::DescribeScreen());
    if (IsInReach("OK in info_popup")) player.Tap("OK in info_popup");
    player.Pass(glance);
    free = IsInReach(name) ? free + glance : 0;
  }
}

// The entries ask for RoadWorld::Current() when a word is said, not when this table is built,
// which happens before any world needs to exist.
const engine::RoadWords worldWords{
    {"confirm until", ConfirmUntil},
    {"open", [](engine::Player&, const std::string& code) { Common::Window().Transit(TransitionCode(code)); }},
    {"server", [](engine::Player&, const std::string& json) { RoadWorld::Current().Server().Control(json); }},
    {"server stop", [](engine::Player&) { RoadWorld::Current().StopServer(); }},
    {"server start", [](engine::Player&) { RoadWorld::Current().StartServer(); }},
    {"network off", [](engine::Player&) { SetNetwork(engine::NetworkKind::None); }},
    {"network slow", [](engine::Player&) { SetNetwork({}, ServerDelay); }},
    {"network on", BringNetworkBack},
    {"scene", [](engine::Player&, const std::string& name) { RoadWorld::Current().RestartGameIn(name); }},
    {"game restart", [](engine::Player&) { RoadWorld::Current().RestartGame(); }},
    {"game reinstall", [](engine::Player&) { RoadWorld::Current().ReinstallGame(); }},
    {"game downloaded", [](engine::Player&) { InstallDownloads(RoadWorld::Current().Options().Data); }},
};

}  // namespace
