#include <fcntl.h>
#include <sys/file.h>
#include <unistd.h>

#include <cstdio>
#include <exception>
#include <fstream>

#include "tools/characters/CharacterFiles.h"
#include "tools/content/ContentBuilder.h"
#include "tools/stages/StageFiles.h"

namespace fs = std::filesystem;

// Two builds of one project may run side by side and share the target.
static void WaitForOthers(const fs::path& target) {
  fs::create_directories(target.parent_path());
  int file = open((target.string() + ".lock").c_str(), O_RDWR | O_CREAT | O_CLOEXEC, 0600);
  if (file >= 0) flock(file, LOCK_EX);  // until the process ends
}

// Figures and the parts of stages depend on nothing but this program: they are made again when it is a newer one.
static fs::path MakeFigures(const fs::path& target) {
  fs::path folder = target.string() + "-characters", stamp = folder / "made";
  fs::file_time_type built = fs::last_write_time("/proc/self/exe");
  if (fs::exists(stamp) && fs::last_write_time(stamp) == built) return folder / "files";
  characters::MakeCharacters(folder / "files");
  stages::MakeStageParts(folder / "files");
  std::ofstream(stamp) << "";
  fs::last_write_time(stamp, built);
  return folder / "files";
}

int main(int count, char** arguments) {
  if (count != 3) {
    std::fprintf(stderr, "content_builder SOURCE TARGET\n");
    return 2;
  }
  try {
    fs::path target = fs::absolute(arguments[2]);
    WaitForOthers(target);
    // A broken file is left out and the game starts without it, so this is no reason to end the build.
    for (const std::string& fault : content::ContentBuilder(arguments[1], target, MakeFigures(target)).Build()) {
      std::fprintf(stderr, "error: %s\n", fault.c_str());
    }
    return 0;
  } catch (const std::exception& e) {
    std::fprintf(stderr, "error: the content was not built: %s\n", e.what());
    return 1;
  }
}
