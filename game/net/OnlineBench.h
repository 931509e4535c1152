#pragma once
#include "engine/files/Config.h"
#include "engine/files/Paths.h"
#include "engine/files/TestFolder.h"
#include "server/GameServer.h"
#include "tools/road/Downloads.h"

// For benchmarks: the game off-screen on a manual clock, with its downloads and a game server of its own.
class OnlineBench {
public:
  OnlineBench() {
    InstallDownloads(_folder.Path);
    _server = std::make_unique<server::GameServer>(server::GameServerOptions{
        .DataPath = _folder.Path, .ContentPath = engine::Paths::BuiltContent(), .IsForDevelopment = true});
    engine::Config::Set("EndPoint", _server->Address());
    engine::App::Start({.Graphics = engine::GraphicsMode::Offscreen,
                        .ManualClock = true,
                        .Seed = 1,
                        .ContentPath = engine::Paths::BuiltContent(),
                        .DataPath = _folder.Path});
  }
  ~OnlineBench() {
    engine::App::Shutdown();
    _server.reset();
  }

protected:
  const engine::TestFolder _folder;
  std::unique_ptr<server::GameServer> _server;
};
