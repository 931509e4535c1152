/*
 * Starts a program, waits for its end and returns the status as waitpid gives it: 0 stands for an
 * exit with 0, but other values are not plain exit codes.
 */
#include "tools/content/RunProgram.h"

#include <fcntl.h>
#include <spawn.h>
#include <sys/wait.h>

#include <cstring>
#include <stdexcept>

namespace content {

int RunProgram(const std::vector<std::string>& command, const std::filesystem::path& complaints) {
  std::vector<char*> arguments;
  // The pointers lead into the caller's strings, which outlive the call; posix_spawnp takes them
  // without const and needs the null at the end.
  for (const std::string& word : command) arguments.push_back(const_cast<char*>(word.c_str()));
  arguments.push_back(nullptr);
  posix_spawn_file_actions_t actions;
  posix_spawn_file_actions_init(&actions);
  if (!complaints.empty()) {
    posix_spawn_file_actions_addopen(&actions, 2, complaints.c_str(), O_WRONLY | O_CREAT | O_TRUNC, 0600);
  }
  pid_t process = 0;
  int status = posix_spawnp(&process, arguments[0], &actions, nullptr, arguments.data(), environ);
  posix_spawn_file_actions_destroy(&actions);
  if (status != 0) throw std::runtime_error(command[0] + " does not start: " + std::strerror(status));
  waitpid(process, &status, 0);
  return status;
}

}  // namespace content
