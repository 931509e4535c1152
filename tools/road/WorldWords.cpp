#include "engine/net/Reachability.h"
#include "engine/testing/Road.h"
#include "game/framework/Common.h"
#include "game/framework/window/TransitionCode.h"
#include "game/framework/window/WindowManager.h"
#include "server/GameServer.h"
#include "tools/road/Downloads.h"
#include "tools/road/RoadWorld.h"

namespace {

void SetNetwork(std::optional<engine::NetworkKind> kind, bool isQuick) {
  engine::SetReachability(kind);
  engine::App::SetSettle(isQuick);
}

const engine::RoadWords worldWords{
    {"open", [](engine::Player&, const std::string& code) { Common::Window().Transit(TransitionCode(code)); }},
    {"server", [](engine::Player&, const std::string& json) { RoadWorld::Current().Server().Control(json); }},
    {"server stop", [](engine::Player&) { RoadWorld::Current().StopServer(); }},
    {"server start", [](engine::Player&) { RoadWorld::Current().StartServer(); }},
    {"network off", [](engine::Player&) { SetNetwork(engine::NetworkKind::None, true); }},
    {"network slow", [](engine::Player&) { SetNetwork({}, false); }},
    {"network on", [](engine::Player&) { SetNetwork({}, true); }},
    {"scene", [](engine::Player&, const std::string& name) { RoadWorld::Current().RestartGameIn(name); }},
    {"game restart", [](engine::Player&) { RoadWorld::Current().RestartGame(); }},
    {"game reinstall", [](engine::Player&) { RoadWorld::Current().ReinstallGame(); }},
    {"game downloaded", [](engine::Player&) { InstallDownloads(RoadWorld::Current().Options().Data); }},
};

}  // namespace
