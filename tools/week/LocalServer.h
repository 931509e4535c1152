#pragma once
#include "engine/files/DateTime.h"
#include "engine/files/Json.h"
#include "engine/files/TestFolder.h"
#include "game/net/ApiCrypto.h"
#include "game/net/records/Response.h"
#include "server/Dispatcher.h"
#include "server/core/Call.h"
#include "server/core/World.h"

// A game server of its own in this process, for one player whose calls it answers. Its clock moves only when it is told
// to.
class LocalServer {
public:
  struct NoRequest {
    FIELDS()
  };

  // With a newcomer in a new world. The seed is all the luck that she will have.
  LocalServer(int seed, engine::DateTime start);
  LocalServer(const LocalServer&) = delete;

  // What the client would receive, refused or not.
  template <class Request = NoRequest>
  server::Response Post(const std::string& path, const Request& request = {}) {
    return PostText(path, engine::Json::Write(request));
  }
  // For looking at what the client would know from its data. It holds until the next call.
  server::Call Look() { return {_world, _userId, _world.Now()}; }

  // Makes it the data folder of a client that goes on as this player. Roads set its clock.
  void SaveWorld(const std::string& folder) const;

  engine::DateTime Now() const { return _now; }
  void SetTime(engine::DateTime time) { _now = time; }

private:
  server::Response PostText(const std::string& path, const std::string& request);

  const engine::TestFolder _folder;
  const Corvane::Framework::ApiCrypto _crypto;
  engine::DateTime _now;
  server::World _world;
  server::Dispatcher _dispatcher;
  std::string _userId, _sessionId;
};

bool IsRefused(const server::Response& answer);
