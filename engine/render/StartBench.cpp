#include <spawn.h>
#include <sys/resource.h>
#include <sys/wait.h>

#include <filesystem>

#include "engine/app/Comparison.h"

extern char** environ;

namespace {

// Runs the program that lies beside this one; its peak memory in MB.
double Run(const char* name) {
  std::string program = std::filesystem::read_symlink("/proc/self/exe").replace_filename(name);
  char* arguments[] = {program.data(), nullptr};
  setenv("SDL_VIDEODRIVER", "offscreen", 0);
  setenv("GLIBC_TUNABLES", "glibc.malloc.hugetlb=1", 0);  // as ./run does
  pid_t process = 0;
  rusage usage{};
  int status = 0;
  bool ran = posix_spawn(&process, program.c_str(), nullptr, nullptr, arguments, environ) == 0 &&
             wait4(process, &status, 0, &usage) == process && status == 0;
  return ran ? static_cast<double>(usage.ru_maxrss) / 1024 : 0;
}

// From the start of the process to its end after one picture, against a program that only opens a window and clears it.
void FirstPicture(benchmark::State& state) {
  double memory = 0;
  engine::Compare(
      state, [&] { memory = std::max(memory, Run("first_picture")); }, [] { Run("bare_window"); }, 1.5);
  if (memory == 0) state.SkipWithError("the program first_picture does not run");
  state.counters["peak_mb"] = memory;
}
BENCHMARK(FirstPicture)->UseManualTime()->Iterations(20)->Unit(benchmark::kMillisecond);

}  // namespace
