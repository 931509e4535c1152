#pragma once
#include <map>
#include <mutex>
#include <optional>
#include <string>
#include <string_view>

#include "game/net/ApiCrypto.h"
#include "server/Control.h"
#include "server/core/Action.h"
#include "server/core/player/Header.h"

namespace server {

class Refusal;

// From the body of a request to the body of its answer. Callable on any thread; one action runs at a time.
class Dispatcher {
public:
  struct Reply {
    std::string SessionId;  // stands in the header, and in the body before the JSON
    std::string Body;
    server::Fault Fault;
  };

  Dispatcher(World& world, const std::string& secretKeyHex) : _world(world), _crypto(secretKeyHex) {}

  Reply Answer(const std::string& path, const std::string& sessionId, std::string_view body);
  // None for a path without a WebPage.
  std::optional<std::string> Page(const std::string& path, const std::string& query);
  // Takes a ControlRequest and returns the ControlState, as JSON. Throws engine::ParseError with what is wrong.
  std::string Control(std::string_view json);
  DownloadFaults Downloads();

private:
  struct Session {
    std::string UserId;
    SentHeader Header;
    // Of the login or the last visit to home: no screen is older.
    int Day = 0, Week = 0;
  };

  Fault TakeFault(const std::string& path);
  // These give the JSON of the answer. A login changes the id of the session.
  std::string Run(const std::string& path, std::string& sessionId, std::string_view body, const Fault& fault);
  std::string Apply(const std::string& path, std::string& sessionId, std::string_view request);
  std::string Refuse(const std::string& sessionId, const Refusal& refusal);

  const Action& FindAction(const std::string& path) const;
  std::string UserOf(const std::string& sessionId) const;
  void RenewSessions(const Call& call, std::string& sessionId);
  void NoteNewScreens(const Call& call, const std::string& sessionId);
  // Whether the player's screens may still show what ended with its day or week.
  bool HasOldScreens(const std::string& sessionId) const;
  void CompleteCommon(Call& call, const std::string& sessionId, CommonHeaderResponse header);
  void Obey(const ControlRequest& request, const engine::JsonValue& body);

  World& _world;
  const Corvane::Framework::ApiCrypto _crypto;
  std::mutex _mutex;                               // for the world and all below
  std::map<std::string, Session> _sessions;        // by id
  std::map<std::string, std::string> _sessionIds;  // by player
  std::map<std::string, std::string> _lastWords;   // by the id of a session that has ended
  std::vector<Fault> _faults;
  Rec<CommonResponse> _nextCommon;
  DownloadFaults _downloads;
};

}  // namespace server
