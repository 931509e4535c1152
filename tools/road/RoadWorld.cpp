#include "tools/road/RoadWorld.h"

#include <filesystem>

#include "engine/files/DateTime.h"
#include "engine/files/Paths.h"
#include "engine/testing/Player.h"
#include "game/net/InstallationSettings.h"
#include "server/GameServer.h"

namespace {

RoadWorld* currentWorld = nullptr;

int64_t StartTimeOf(engine::DateTime time) { return (time - engine::DateTime::Utc(1970, 1, 1)).TotalMicroseconds(); }

}  // namespace

RoadWorld::RoadWorld(StartOptions options) : _options(std::move(options)), _serverData(_options.Data) {
  if (_options.Server.empty()) StartServer();
  StartGameAt(StartTimeOf(engine::DateTime(2030, 1, 2, 12)));
  currentWorld = this;
}

RoadWorld::~RoadWorld() { currentWorld = nullptr; }

RoadWorld& RoadWorld::Current() {
  if (!currentWorld) throw engine::PlayerFault("this word needs the whole game, as road_player starts it");
  return *currentWorld;
}

server::GameServer& RoadWorld::Server() {
  if (!_server) throw engine::PlayerFault("the server does not run here");
  return *_server;
}

void RoadWorld::StopServer() {
  Server();
  _server.reset();
}

void RoadWorld::StartServer() {
  if (_server) throw engine::PlayerFault("the server runs already");
  _server = std::make_unique<server::GameServer>(server::GameServerOptions{.DataPath = _serverData,
                                                                           .ContentPath = engine::Paths::BuiltContent(),
                                                                           .Port = _serverPort.Number(),
                                                                           .IsForDevelopment = true,
                                                                           .LeavesDelaysToClient = true});
  _options.Server = _server->Address();
}

void RoadWorld::RestartGame(engine::DateTime time) { StartGameAt(StartTimeOf(time)); }

void RoadWorld::RestartGameIn(const std::string& scene) {
  _options.Scene = scene;
  RestartGame();
}

void RoadWorld::RestartGameAloud() {
  _options.IsHeard = true;
  RestartGame();
}

void RoadWorld::ReinstallGame(engine::DateTime time) {
  std::filesystem::path settings = InstallationSettings::Prepare(_options.Data);
  std::filesystem::path folder = _serverData + "/device" + std::to_string(_starts + 1);
  std::filesystem::remove_all(folder);
  std::filesystem::create_directories(folder);
  std::filesystem::copy_file(settings, folder / settings.filename());
  _options.Data = folder;
  RestartGame(time);
}

// Each start has a seed of its own, or a new installation would draw the id of the old one.
void RoadWorld::StartGameAt(int64_t time) {
  engine::App::Shutdown();
  StartGame(_options, {.ManualClock = true, .StartTime = time, .Seed = ++_starts});
}
