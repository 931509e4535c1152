#pragma once
#include <cstdint>
#include <memory>
#include <string>

#include "engine/files/DateTime.h"
#include "engine/testing/KeptPort.h"
#include "game/Start.h"

namespace server {
class GameServer;
}

// What a road plays in: the game on a manual clock and, unless it is sent to another one, a game server of its own,
// which goes by the same clock. Every run begins on Wednesday 2030-01-02 at noon and draws the same random numbers.
class RoadWorld {
public:
  explicit RoadWorld(StartOptions options);
  ~RoadWorld();
  // For words. Throws a PlayerFault outside of a road.
  static RoadWorld& Current();

  const StartOptions& Options() const { return _options; }
  // The folder that a road was given; a game that was installed again has another one.
  const std::string& Folder() const { return _serverData; }

  // Throws a PlayerFault while it doesn't run in this process.
  server::GameServer& Server();
  void StopServer();
  // At the address that it had.
  void StartServer();

  // Closed and started again; the clock goes on from there.
  void RestartGame(engine::DateTime time = engine::DateTime::Now());
  // The same in that scene, as with --scene.
  void RestartGameIn(const std::string& scene);
  // The same, and its sounds are mixed from now on.
  void RestartGameAloud();
  // The same with an empty data folder, as on another device.
  void ReinstallGame(engine::DateTime time = engine::DateTime::Now());

private:
  void StartGameAt(int64_t time);

  StartOptions _options;
  const std::string _serverData;
  const engine::KeptPort _serverPort;
  std::unique_ptr<server::GameServer> _server;
  uint64_t _starts = 0;
};
