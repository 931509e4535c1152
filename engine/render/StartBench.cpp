#include <spawn.h>
#include <sys/resource.h>
#include <sys/wait.h>

#include <filesystem>

#include "engine/app/Comparison.h"

extern char** environ;

namespace {

// Runs the program that lies beside this one. Without memory: it has failed.
rusage Run(const char* name) {
  std::string program = std::filesystem::read_symlink("/proc/self/exe").replace_filename(name);
  char* arguments[] = {program.data(), nullptr};
  setenv("SDL_VIDEODRIVER", "offscreen", 0);
  setenv("GLIBC_TUNABLES", "glibc.malloc.hugetlb=1", 0);  // as ./run does
  pid_t process = 0;
  rusage usage{};
  int status = 0;
  bool ran = posix_spawn(&process, program.c_str(), nullptr, nullptr, arguments, environ) == 0 &&
             wait4(process, &status, 0, &usage) == process && status == 0;
  return ran ? usage : rusage{};
}

double ProcessorSeconds(const rusage& usage) {
  auto seconds = [](timeval time) {
    return static_cast<double>(time.tv_sec) + static_cast<double>(time.tv_usec) / 1e6;
  };
  return seconds(usage.ru_utime) + seconds(usage.ru_stime);
}

// From the start of the process to its end after one picture, against a program that only opens a window and clears it.
// "processor_ratio" leaves out what either has waited for on a busy machine.
void FirstPicture(benchmark::State& state) {
  long kilobytes = 0;
  std::vector<double> times, limits;
  auto ours = [&] {
    rusage usage = Run("first_picture");
    kilobytes = std::max(kilobytes, usage.ru_maxrss);
    times.push_back(ProcessorSeconds(usage));
  };
  engine::Compare(
      state, ours, [&] { limits.push_back(ProcessorSeconds(Run("bare_window"))); }, 1.5);
  if (kilobytes == 0) state.SkipWithError("the program first_picture does not run");
  state.counters["processor_ratio"] = engine::Median(times) / engine::Median(limits);
  state.counters["peak_mb"] = static_cast<double>(kilobytes) / 1024;
}
BENCHMARK(FirstPicture)->UseManualTime()->Iterations(20)->Unit(benchmark::kMillisecond);

}  // namespace
