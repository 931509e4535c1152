#include <cstdio>
#include <exception>
#include <filesystem>
#include <string>

#include "engine/app/App.h"
#include "engine/app/Memory.h"
#include "engine/object/Scene.h"

namespace {

namespace fs = std::filesystem;

struct StartOptions {
  bool IsHeadless = false;
  std::string Data;
  std::string Server;
  std::string Road;
};

// Two folders above the program stands build/, above that the project.
const fs::path buildFolder = fs::read_symlink("/proc/self/exe").parent_path().parent_path();

// False for what ./run would have refused.
bool ReadOptions(int count, char** arguments, StartOptions& options) {
  for (int i = 1; i < count; i++) {
    std::string name = arguments[i];
    if (name == "--headless") {
      options.IsHeadless = true;
      continue;
    }
    std::string* value = name == "--data"     ? &options.Data
                         : name == "--server" ? &options.Server
                         : name == "--road"   ? &options.Road
                                              : nullptr;
    if (!value || ++i == count) return false;
    *value = arguments[i];
  }
  if (options.Data.empty()) options.Data = buildFolder.parent_path() / "data";
  return true;
}

void Start(const StartOptions& options) {
  engine::AppOptions app;
  app.Graphics = options.IsHeadless ? engine::GraphicsMode::Offscreen : engine::GraphicsMode::Window;
  app.Sound = options.IsHeadless ? engine::SoundMode::None : engine::SoundMode::Device;
  app.ManualClock = !options.Road.empty();
  app.ContentPath = buildFolder / "content";
  app.DataPath = options.Data;
  engine::App::Start(app);
  bool hasTitle = fs::exists(app.ContentPath + "/Scenes/Title.xml");
  engine::SwitchScene(hasTitle ? "Title" : "Gallery");
}

}  // namespace

int main(int count, char** arguments) {
  engine::TuneMemory();

  StartOptions options;
  if (!ReadOptions(count, arguments, options)) {
    std::fprintf(stderr, "The options are wrong; ./run --help shows them.\n");
    return 2;
  }
  try {
    fs::create_directories(options.Data);
    Start(options);
    engine::App::Run();
    engine::App::Shutdown();
    return 0;
  } catch (const std::exception& e) {
    std::fprintf(stderr, "The game does not start: %s\n", e.what());
    return 1;
  }
}
