/*
 * Lets only web addresses through, escapes and records them, and hands them to xdg-open if the app
 * has a window. The program is started directly with a list of arguments, so no shell reads the
 * address.
 */
#include "engine/files/OpenUrl.h"

#include <spawn.h>
#include <sys/wait.h>

#include <thread>

#include "engine/app/App.h"
#include "engine/files/Log.h"
#include "engine/files/Url.h"
#include "engine/services/Recorder.h"

extern char** environ;

namespace engine {

namespace {

bool IsWebAddress(std::string_view url) {
  for (std::string_view scheme : {"http://", "https://"}) {
    if (url.size() > scheme.size() && std::equal(scheme.begin(), scheme.end(), url.begin(), [](char a, char b) {
          return a == std::tolower(static_cast<unsigned char>(b));
        })) {
      return true;
    }
  }
  return false;
}

}  // namespace

bool detail::StartProgram(const std::vector<std::string>& arguments) {
  std::vector<char*> list;
  // The pointers lead into arguments, which outlives the call. The first one is the program, so
  // the list must not be empty.
  for (const std::string& argument : arguments) list.push_back(const_cast<char*>(argument.c_str()));
  list.push_back(nullptr);
  posix_spawn_file_actions_t actions;
  posix_spawn_file_actions_init(&actions);
  // The program gets only the three standard streams, not the app's open files and sockets.
  posix_spawn_file_actions_addclosefrom_np(&actions, 3);
  pid_t process = 0;
  int error = posix_spawnp(&process, list[0], &actions, nullptr, list.data(), environ);
  posix_spawn_file_actions_destroy(&actions);
  if (error != 0) return false;
  std::thread([process] { waitpid(process, nullptr, 0); }).detach();  // no dead entry stays behind
  return true;
}

bool OpenUrl(const std::string& url) {
  if (!IsWebAddress(url)) {
    Log::Error("refused to open an address that is no web page");
    return false;
  }
  // Addresses are put together from names and texts as they are; what no address may hold is escaped here.
  std::string escaped = UrlEncode(url, "-._~:/?#[]@!$&'()*+,;=%");
  detail::Record("browser", "Open", {detail::Secret(escaped)});
  if (App::Options().Graphics != GraphicsMode::Window) return true;
  bool isStarted = detail::StartProgram({"xdg-open", escaped});
  if (!isStarted) Log::Error("cannot start the browser: xdg-open is missing");
  return isStarted;
}

}  // namespace engine
