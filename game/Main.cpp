#include <cstdio>
#include <exception>
#include <filesystem>
#include <memory>
#include <stdexcept>
#include <string>

#include "engine/app/App.h"
#include "engine/app/Memory.h"
#include "engine/files/Config.h"
#include "engine/files/Device.h"
#include "engine/files/Files.h"
#include "engine/files/Paths.h"
#include "engine/math/Numbers.h"
#include "engine/net/Reachability.h"
#include "engine/object/Scene.h"
#include "engine/testing/Player.h"
#include "engine/testing/Road.h"
#include "game/net/InstallationSettings.h"
#include "server/GameServer.h"

namespace {

struct StartOptions {
  bool IsHeadless = false;
  std::string Data = "data";
  std::string Server;
  std::string Road;
  std::string Scene = "Title";
};

// False for what ./run would have refused.
bool ReadOptions(int count, char** arguments, StartOptions& options) {
  for (int i = 1; i < count; i++) {
    std::string name = arguments[i];
    if (name == "--headless") {
      options.IsHeadless = true;
      continue;
    }
    std::string* value = name == "--data"     ? &options.Data
                         : name == "--server" ? &options.Server
                         : name == "--road"   ? &options.Road
                         : name == "--scene"  ? &options.Scene
                                              : nullptr;
    if (!value || ++i == count) return false;
    *value = arguments[i];
  }
  return true;
}

void Start(const StartOptions& options) {
  engine::AppOptions app;
  app.Graphics = options.IsHeadless ? engine::GraphicsMode::Offscreen : engine::GraphicsMode::Window;
  app.Sound = options.IsHeadless ? engine::SoundMode::None : engine::SoundMode::Device;
  app.ManualClock = !options.Road.empty();
  app.ContentPath = engine::Paths::BuiltContent();
  app.DataPath = options.Data;
  if (!options.Server.empty()) engine::Config::Set("EndPoint", options.Server);
  engine::App::Start(app);
  if (engine::Device::GraphicsName().empty()) {
    throw std::runtime_error(options.IsHeadless ? "there is no OpenGL 3.3"
                                                : "no window can be opened; ./run --headless plays off-screen");
  }
  if (!engine::FileExists(app.ContentPath + "/Scenes/" + options.Scene + ".xml")) {
    throw std::runtime_error("there is no scene " + options.Scene);
  }
  engine::SwitchScene(options.Scene);
}

// A road brings its own game server unless it is sent to another one, and has words for what may happen to a player:
//   server {"Scenario": …}   a situation or fault, see server/Control.h
//   server stop | start      it is gone, it is back
//   network off | slow | on  no cable; answers come in their own time, not one frame after the question
//   game restart             closed and started again
class RoadWorld {
public:
  explicit RoadWorld(StartOptions& options) : _options(options) {
    if (!options.Server.empty()) return;
    StartServer(0);
    options.Server = _server->Address();
  }

  int Play() {
    engine::RoadWords words{{"server", [this](const std::string& order) { TellServer(order); }},
                            {"network", &RoadWorld::SetNetwork},
                            {"game", [this](const std::string& order) { TellGame(order); }}};
    return engine::PlayRoad(_options.Road, _options.Data, words);
  }

private:
  void StartServer(int port) {
    _server = std::make_unique<server::GameServer>(server::GameServerOptions{
        .DataPath = _options.Data, .ContentPath = engine::Paths::BuiltContent(), .Port = port});
  }

  void TellServer(const std::string& order) {
    if (order == "start") {
      const std::string& address = _options.Server;
      StartServer(engine::ParseInt(address.substr(address.rfind(':') + 1)).value_or(0));
    } else if (!_server) {
      throw engine::PlayerFault("the server does not run here");
    } else if (order == "stop") {
      _server.reset();
    } else {
      _server->Control(order);
    }
  }

  static void SetNetwork(const std::string& order) {
    engine::SetReachability(order == "off" ? std::optional(engine::NetworkKind::None) : std::nullopt);
    engine::App::SetSettle(order != "slow");
  }

  void TellGame(const std::string& order) {
    if (order != "restart") throw engine::PlayerFault("the game can't " + order);
    engine::App::Shutdown();
    Start(_options);
  }

  StartOptions& _options;
  std::unique_ptr<server::GameServer> _server;
};

int Play(StartOptions& options) {
  std::filesystem::create_directories(options.Data);
  InstallationSettings::Prepare(options.Data);
  if (options.Road.empty()) {
    Start(options);
    engine::App::Run();
    return 0;
  }
  RoadWorld world(options);
  Start(options);
  return world.Play();
}

}  // namespace

int main(int count, char** arguments) {
  engine::TuneMemory();

  StartOptions options;
  if (!ReadOptions(count, arguments, options)) {
    std::fprintf(stderr, "The options are wrong; ./run --help shows them.\n");
    return 2;
  }
  try {
    int status = Play(options);
    engine::App::Shutdown();
    return status;
  } catch (const std::exception& e) {
    std::fprintf(stderr, "The game does not start: %s\n", e.what());
    return 1;
  }
}
