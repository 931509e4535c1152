#include <spawn.h>
#include <sys/wait.h>
#include <unistd.h>

#include <filesystem>

#include "engine/files/Paths.h"
#include "engine/testing/Player.h"
#include "engine/testing/Road.h"
#include "tools/road/RoadWorld.h"

namespace {

// This game stands still meanwhile, and with it the server's clock. The guest's pictures and log lie in its folder.
void PlayAsGuest(engine::Player&, const std::string& file) {
  const std::string host = RoadWorld::Current().Folder(), data = host + "/guest",
                    steps = std::filesystem::path(engine::Paths::Project()) / file;
  const char* command[] = {"/proc/self/exe", "--headless", "--host",      host.c_str(), "--data",
                           data.c_str(),     "--road",     steps.c_str(), nullptr};
  pid_t guest = 0;
  int status = 0;
  bool hasEnded = posix_spawn(&guest, command[0], nullptr, nullptr, const_cast<char**>(command), environ) == 0 &&
                  waitpid(guest, &status, 0) == guest;
  if (!hasEnded || status != 0) throw engine::PlayerFault("the guest has failed; see " + data);
}

const engine::RoadWords guestWords{{"guest", PlayAsGuest}};

}  // namespace
