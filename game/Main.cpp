#include <cstdio>
#include <exception>
#include <filesystem>
#include <stdexcept>
#include <string>

#include "engine/app/App.h"
#include "engine/app/Memory.h"
#include "engine/files/Config.h"
#include "engine/files/Device.h"
#include "engine/files/Paths.h"
#include "engine/object/Scene.h"
#include "engine/testing/Road.h"

namespace {

struct StartOptions {
  bool IsHeadless = false;
  std::string Data;
  std::string Server;
  std::string Road;
};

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
  return true;
}

void Start(const StartOptions& options) {
  engine::AppOptions app;
  app.Graphics = options.IsHeadless ? engine::GraphicsMode::Offscreen : engine::GraphicsMode::Window;
  app.Sound = options.IsHeadless ? engine::SoundMode::None : engine::SoundMode::Device;
  app.ManualClock = !options.Road.empty();
  app.ContentPath = engine::Paths::BuiltContent();
  app.DataPath = options.Data;
  engine::App::Start(app);
  if (engine::Device::GraphicsName().empty()) {
    throw std::runtime_error(options.IsHeadless ? "there is no OpenGL 3.3"
                                                : "no window can be opened; ./run --headless plays off-screen");
  }
  if (!options.Server.empty()) engine::Config::Set("server", options.Server);
  bool hasTitle = std::filesystem::exists(app.ContentPath + "/Scenes/Title.xml");
  engine::SwitchScene(hasTitle ? "Title" : "Gallery");
}

int Play(const StartOptions& options) {
  if (!options.Road.empty()) return engine::PlayRoad(options.Road, engine::Paths::Data());
  engine::App::Run();
  return 0;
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
    if (!options.Data.empty()) std::filesystem::create_directories(options.Data);
    Start(options);
    int status = Play(options);
    engine::App::Shutdown();
    return status;
  } catch (const std::exception& e) {
    std::fprintf(stderr, "The game does not start: %s\n", e.what());
    return 1;
  }
}
