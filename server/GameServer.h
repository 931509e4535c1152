#pragma once
#include <memory>
#include <string>
#include <string_view>

namespace server {

struct GameServerOptions {
  // Shared with the client. The key of the body cipher stands in its settings file, which is loaded for this process.
  std::string DataPath;
  std::string ContentPath;        // what the content build step wrote
  int Port = 0;                   // 0: a free one
  bool IsForDevelopment = false;  // has the control route and the actions for developers
  // Answers with a fault's delay go out at once and name it in a header, for a client that lives by a clock of its own.
  bool LeavesDelaysToClient = false;
};

inline constexpr const char* DelayHeader = "Answer-Delay";  // seconds

// The stand-in game server, on this machine only. It answers from construction to destruction.
class GameServer {
public:
  // Throws std::runtime_error with the reason when it cannot start.
  explicit GameServer(const GameServerOptions& options);
  ~GameServer();

  // The client's end point: "http://127.0.0.1:40123".
  const std::string& Address() const;
  // What POST /control does: see ControlRequest. It works on every server in this process.
  // Throws engine::ParseError.
  std::string Control(std::string_view json);
  // The order {"Situation": name}.
  void BeginSituation(const std::string& name);

private:
  class Web;
  std::unique_ptr<Web> _web;
};

}  // namespace server
