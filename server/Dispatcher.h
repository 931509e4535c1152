#pragma once
#include <mutex>
#include <set>
#include <string>
#include <string_view>

#include "engine/files/TimeSpan.h"
#include "game/net/ApiCrypto.h"
#include "server/Content.h"
#include "server/Control.h"
#include "server/Players.h"

namespace server {

struct Call;
class Refusal;

// From the body of a request to the body of its answer. Callable on any thread; one action runs at a time.
class Dispatcher {
public:
  struct Options {
    std::string ContentPath;
    std::string PlayersPath;
    std::string SecretKeyHex;
  };
  struct Reply {
    std::string SessionId;  // stands in the header, and in the body before the JSON
    std::string Body;
    server::Fault Fault;
  };

  explicit Dispatcher(const Options& options);
  // Where the client finds this server. Before the first answer.
  void SetAddress(std::string address) { _address = std::move(address); }

  Reply Answer(const std::string& path, const std::string& sessionId, std::string_view body);
  // Takes and returns a ControlRequest as JSON. Throws engine::ParseError.
  std::string Control(std::string_view json);

private:
  Fault TakeFault(const std::string& path);
  // These give the whole envelope but for the common part.
  CorvaneServer::Response Run(Call& call, const std::string& path, std::string_view body, const Fault& fault);
  CorvaneServer::Response Apply(Call& call, const std::string& path, std::string_view body);
  CorvaneServer::Response Refuse(Call& call, const Refusal& refusal) const;

  const Content _content;
  std::string _address;
  const Corvane::Framework::ApiCrypto _crypto;
  std::mutex _mutex;  // for all below
  Players _players;
  ControlRequest _control;
  engine::TimeSpan _ahead;  // of the device's clock
  std::set<std::string> _unknownPaths;
};

}  // namespace server
