#pragma once
#include <unistd.h>
#include <filesystem>

#include "engine/files/Config.h"
#include "engine/files/Paths.h"
#include "server/GameServer.h"
#include "tools/road/Downloads.h"

// For benchmarks: the game off-screen on a manual clock, with its downloads and a game server of its own.
class OnlineBench {
public:
  OnlineBench() {
    std::filesystem::create_directories(_folder);
    InstallDownloads(_folder);
    _server = std::make_unique<server::GameServer>(server::GameServerOptions{
        .DataPath = _folder, .ContentPath = engine::Paths::BuiltContent(), .IsForDevelopment = true});
    engine::Config::Set("EndPoint", _server->Address());
    engine::App::Start({.Graphics = engine::GraphicsMode::Offscreen,
                        .ManualClock = true,
                        .Seed = 1,
                        .ContentPath = engine::Paths::BuiltContent(),
                        .DataPath = _folder});
  }
  ~OnlineBench() {
    engine::App::Shutdown();
    _server.reset();
    std::filesystem::remove_all(_folder);
  }

protected:
  std::string _folder = std::filesystem::temp_directory_path() / ("bench-" + std::to_string(getpid()));
  std::unique_ptr<server::GameServer> _server;
};
