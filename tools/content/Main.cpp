#include <cstdio>
#include <exception>
#include <map>
#include <set>

#include "engine/files/Sha256.h"
#include "tools/characters/CharacterFiles.h"
#include "tools/content/ContentBuilder.h"
#include "tools/content/ReadFile.h"
#include "tools/content/RunProgram.h"
#include "tools/content/WaitForOthers.h"
#include "tools/content/WriteFile.h"
#include "tools/stages/StageFiles.h"

namespace fs = std::filesystem;

static void Say(const char* step) {
  std::printf("%s\n", step);
  std::fflush(stdout);
}

static std::map<fs::path, std::string> FilesBelow(const fs::path& folder) {
  std::map<fs::path, std::string> files;
  if (!fs::exists(folder)) return files;
  for (const auto& entry : fs::recursive_directory_iterator(folder)) {
    if (entry.is_regular_file()) files[entry.path().lexically_relative(folder)] = content::ReadFile(entry.path());
  }
  return files;
}

// Figures and the parts of stages depend on nothing but this program: they are made again when it is another one. The
// builds for playing and for development make the same, so the stamp names each program that has made these files.
static fs::path MakeFigures(const fs::path& target, const std::string& program) {
  fs::path folder = target.string() + "-characters", stamp = folder / "made", files = folder / "files",
           fresh = folder / "fresh";
  std::string programs = content::ReadFile(stamp);
  if (programs.find(program) != programs.npos) return files;
  Say("Modelling the characters and the stages");
  fs::remove_all(fresh);
  characters::MakeCharacters(fresh);
  stages::MakeStageParts(fresh);
  if (FilesBelow(fresh) != FilesBelow(files)) {
    programs.clear();
    fs::remove(stamp);
    fs::remove_all(files);
    fs::rename(fresh, files);
  }
  fs::remove_all(fresh);
  content::WriteFile(stamp, programs + program + '\n');
  return files;
}

// Differs when a file below the folder was added, removed or written.
static std::string StateOf(const fs::path& folder) {
  std::set<std::string> lines;
  for (const auto& entry : fs::recursive_directory_iterator(folder)) {
    if (!entry.is_regular_file()) continue;
    int64_t time = entry.last_write_time().time_since_epoch().count();
    lines.insert(entry.path().string() + ' ' + std::to_string(entry.file_size()) + ' ' + std::to_string(time) + '\n');
  }
  std::string all;
  for (const std::string& line : lines) all += line;
  return engine::Sha256(all);
}

static void Build(const fs::path& source, const fs::path& target) {
  // The states of both folders, then each program that has nothing to change there.
  std::string program = engine::Sha256(content::ReadFile("/proc/self/exe")), wanted = StateOf(source);
  fs::path stamp = target.string() + ".made";
  std::string made = content::ReadFile(stamp);
  auto isStill = [&] { return fs::exists(target) && made.starts_with(wanted + StateOf(target)); };
  if (isStill() && made.find(program) != made.npos) return;
  fs::path figures = MakeFigures(target, program);
  // It needs the whole game, and so is a program of its own.
  fs::path tool = fs::read_symlink("/proc/self/exe").replace_filename("picture_tool");
  fs::path pictures = target.string() + "-pictures";
  bool hasAllPictures = content::RunProgram({tool, source, figures, pictures}) == 0;
  fs::create_directories(pictures / "files");
  Say("Playing the tunes and filming the movies");
  std::vector<std::string> faults = content::ContentBuilder(source, target, {figures, pictures / "files"}).Build();
  // A broken file is left out and the game starts without it, so this is no reason to end the build.
  for (const std::string& fault : faults) std::fprintf(stderr, "error: %s\n", fault.c_str());
  if (!isStill()) made = wanted + StateOf(target) + '\n';
  content::WriteFile(stamp, hasAllPictures && faults.empty() ? made + program + '\n' : "");
}

int main(int count, char** arguments) {
  if (count != 3) {
    std::fprintf(stderr, "content_builder SOURCE TARGET\n");
    return 2;
  }
  try {
    fs::path target = fs::absolute(arguments[2]);
    content::WaitForOthers(target);  // two builds of one project may run side by side
    Build(arguments[1], target);
    return 0;
  } catch (const std::exception& e) {
    std::fprintf(stderr, "error: the content was not built: %s\n", e.what());
    return 1;
  }
}
