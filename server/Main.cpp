#include <signal.h>
#include <sys/prctl.h>

#include <cstdio>
#include <exception>
#include <string>

#include "engine/math/Numbers.h"
#include "server/GameServer.h"

namespace {

constexpr const char* Usage =
    "game_server --data DIR --content DIR [--port N] answers the client on this machine.\n"
    "  --data DIR     keep the players and the settings in DIR\n"
    "  --content DIR  what the build made from content/\n"
    "  --port N       instead of a free port\n"
    "It prints its address on one line and ends with the program that started it.\n";

bool ReadOptions(int count, char** arguments, server::GameServerOptions& options) {
  for (int i = 1; i + 1 < count; i += 2) {
    std::string name = arguments[i], value = arguments[i + 1];
    if (name == "--data") {
      options.DataPath = value;
    } else if (name == "--content") {
      options.ContentPath = value;
    } else if (name == "--port") {
      options.Port = engine::ParseInt(value).value_or(-1);
    } else {
      return false;
    }
  }
  bool isPort = options.Port >= 0 && options.Port < 65536;
  return count % 2 == 1 && isPort && !options.DataPath.empty() && !options.ContentPath.empty();
}

}  // namespace

int main(int count, char** arguments) {
  server::GameServerOptions options;
  if (!ReadOptions(count, arguments, options)) {
    std::fputs(Usage, stderr);
    return 2;
  }
  // Before the first thread, so that all of them leave the signals to the wait below.
  sigset_t signals;
  sigemptyset(&signals);
  for (int signal : {SIGINT, SIGTERM, SIGHUP}) sigaddset(&signals, signal);
  sigprocmask(SIG_BLOCK, &signals, nullptr);
  prctl(PR_SET_PDEATHSIG, SIGTERM);
  try {
    server::GameServer server(options);
    std::printf("%s\n", server.Address().c_str());
    std::fflush(stdout);
    int signal = 0;
    sigwait(&signals, &signal);
    return 0;
  } catch (const std::exception& e) {
    std::fprintf(stderr, "The game server does not start: %s\n", e.what());
    return 1;
  }
}
