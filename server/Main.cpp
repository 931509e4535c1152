/*
 * Runs one GameServer as a process: reads the options, starts the server, prints its address and
 * sleeps until a signal ends it. The address is all that goes to stdout; usage and reasons go to
 * stderr. The exit code is 0 after a signal, 2 for a bad command line and a ServerRefusal value
 * when the start fails.
 */
#include <signal.h>
#include <sys/prctl.h>

#include <cstdio>
#include <exception>
#include <filesystem>
#include <memory>
#include <string>

#include "engine/math/Numbers.h"
#include "game/net/ServerRefusal.h"
#include "server/GameServer.h"
#include "server/core/Conversion.h"

namespace {

constexpr const char* Usage =
    "game_server --data DIR --content DIR [OPTIONS] answers the client on this machine.\n"
    "  --data DIR        keep the world and the settings in DIR\n"
    "  --content DIR     what the build made from content/\n"
    "  --port N          instead of a free port\n"
    "  --development     with the control route and the actions for developers\n"
    "  --situation NAME  the same, and the world in DIR is replaced by one with such a player\n"
    "It prints its address on one line and ends with the program that started it.\n";

struct Options : server::GameServerOptions {
  std::string Situation;
};

bool ReadOptions(int count, char** arguments, Options& options) {
  for (int i = 1; i < count; i++) {
    std::string name = arguments[i];
    if (name == "--development") {
      options.IsForDevelopment = true;
      continue;
    }
    // All other options take a value, so a name that stands last is refused.
    if (++i == count) return false;
    std::string value = arguments[i];
    if (name == "--data") {
      options.DataPath = value;
    } else if (name == "--content") {
      options.ContentPath = value;
    } else if (name == "--port") {
      // What is not a number becomes -1 and fails the range check below, while 0 passes and asks
      // for a free port.
      options.Port = engine::ParseInt(value).value_or(-1);
    } else if (name == "--situation") {
      options.Situation = value;
      options.IsForDevelopment = true;
    } else {
      return false;
    }
  }
  bool isPort = options.Port >= 0 && options.Port < 65536;
  return isPort && !options.DataPath.empty() && !options.ContentPath.empty();
}

// A situation replaces the world, of whatever version it is.
std::unique_ptr<server::GameServer> Start(const Options& options) {
  try {
    return std::make_unique<server::GameServer>(options);
  } catch (const server::NewerWorld& world) {
    // Nobody asked for a new world, so the old one stays and main reports it.
    if (options.Situation.empty()) throw;
    // The log goes with its database, or it would lie beside the new one. A missing file is no
    // error to remove.
    for (const char* end : {"", "-wal"}) std::filesystem::remove(world.Path + end);
    return std::make_unique<server::GameServer>(options);
  }
}

int Refuse(const std::exception& error, ServerRefusal refusal) {
  std::fprintf(stderr, "The game server does not start: %s\n", error.what());
  return static_cast<int>(refusal);
}

}  // namespace

int main(int count, char** arguments) {
  Options options;
  if (!ReadOptions(count, arguments, options)) {
    std::fputs(Usage, stderr);
    return 2;
  }
  // Before the first thread, so that all of them leave the signals to the wait below.
  sigset_t signals;
  sigemptyset(&signals);
  for (int signal : {SIGINT, SIGTERM, SIGHUP}) sigaddset(&signals, signal);
  sigprocmask(SIG_BLOCK, &signals, nullptr);
  // Linux sends SIGTERM when the parent ends. Being blocked, it stays pending until sigwait takes
  // it.
  prctl(PR_SET_PDEATHSIG, SIGTERM);
  try {
    std::unique_ptr<server::GameServer> server = Start(options);
    // Comes before the address is printed, so whoever reads the address finds the situation in
    // place.
    if (!options.Situation.empty()) server->BeginSituation(options.Situation);
    std::printf("%s\n", server->Address().c_str());
    // Into a pipe stdout is buffered, and the reader would wait for the line.
    std::fflush(stdout);
    int signal = 0;
    sigwait(&signals, &signal);
    return 0;
  } catch (const server::NewerWorld& e) {
    return Refuse(e, ServerRefusal::NewerWorld);
  } catch (const engine::KeptFileError& e) {
    return Refuse(e, ServerRefusal::UnreadableWorld);
  } catch (const std::exception& e) {
    // Has to stay last, as it would also catch the two kinds above.
    return Refuse(e, ServerRefusal::Other);
  }
}
