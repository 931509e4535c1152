/*
 * Turns a command line into a running app and an exit status. GameMain reads the options and calls
 * Play, which makes and claims the data folder, settles the server and the installation's
 * settings, and then calls the program's own `play`. A refused start tells its reason at the
 * terminal, and for some refusals Refuse first shows a popup in an empty scene, unless the run is
 * headless. Wrong options give status 2, a failed start gives 1, and a game that was played gives
 * what `play` returned.
 */
#include "game/Start.h"

#include <fcntl.h>
#include <sys/file.h>
#include <unistd.h>

#include <cerrno>
#include <cstdio>
#include <filesystem>
#include <optional>
#include <stdexcept>
#include <utility>

#include "engine/app/Memory.h"
#include "engine/files/Config.h"
#include "engine/files/Device.h"
#include "engine/files/Files.h"
#include "engine/files/KeptFile.h"
#include "engine/files/Paths.h"
#include "engine/math/Numbers.h"
#include "engine/object/Scene.h"
#include "game/framework/Common.h"
#include "game/framework/popup/InfoPopUp.h"
#include "game/framework/window/UiManager.h"
#include "game/net/InstallationSettings.h"

namespace {

// None for what ./run would have refused.
std::optional<StartOptions> ReadOptions(int count, char** arguments) {
  StartOptions options;
  for (int i = 1; i < count; i++) {
    std::string name = arguments[i];
    if (name == "--headless") {
      options.IsHeadless = true;
      continue;
    }
    // As the last word of the line, --refusal has no number: it falls through to the lookup below,
    // finds no field there and makes the options wrong.
    if (name == "--refusal" && i + 1 < count) {
      // A value that does not parse counts as 1.
      options.Refusal = static_cast<ServerRefusal>(engine::ParseInt(arguments[++i]).value_or(1));
      continue;
    }
    std::string* value = name == "--data"     ? &options.Data
                         : name == "--server" ? &options.Server
                         : name == "--host"   ? &options.Host
                         : name == "--road"   ? &options.Road
                         : name == "--scene"  ? &options.Scene
                                              : nullptr;
    // The order matters: `i` moves on only for a known name. With `client --data`, count is 2 and
    // `i` goes from 1 to 2, so the value is missing and the result is none.
    if (!value || ++i == count) return {};
    *value = arguments[i];
  }
  return options;
}

// Keeps other games out of a data folder, until it goes or the program ends in whatever way.
class FolderClaim {
public:
  // A file system without locks refuses nobody.
  explicit FolderClaim(const std::string& path)
      : _folder(open(path.c_str(), O_RDONLY | O_DIRECTORY | O_CLOEXEC)),
        _isRefused(_folder >= 0 && flock(_folder, LOCK_EX | LOCK_NB) != 0 && errno == EWOULDBLOCK) {}
  ~FolderClaim() {
    // Closing gives the lock back; the kernel does the same for a process that dies.
    if (_folder >= 0) close(_folder);
  }
  // A copy would close the same descriptor a second time.
  FolderClaim(const FolderClaim&) = delete;
  FolderClaim& operator=(const FolderClaim&) = delete;

  bool IsRefused() const { return _isRefused; }

private:
  // Must stay declared before `_isRefused`, whose initialiser locks this descriptor: members are
  // initialised in the order of their declaration.
  const int _folder;
  // True only when somebody else holds the lock. A folder that cannot be opened, or another error
  // of flock, lets the game in.
  const bool _isRefused;
};

int TellReason(const std::string& reason) {
  std::fprintf(stderr, "The game does not start: %s\n", reason.c_str());
  return 1;
}

// Who opens a window may never look at the terminal.
int Refuse(StartOptions options, const std::string& text, const std::string& reason) {
  // `options` is a copy, so the changes below do not reach the caller. An empty Data also keeps a
  // folder's name out of the window's title.
  if (!options.IsHeadless) {
    options.Data = "";  // the window takes a temporary folder
    options.Scene = "Empty";
    StartGame(options);
    Common::Ui().FrontPopupWithBackground(text, [] { engine::App::Quit(); }).Show();
    // Holds until the popup's callback quits the app; the reason reaches the terminal after that.
    engine::App::Run();
    engine::App::Shutdown();
  }
  return TellReason(reason);
}

// Two players in one folder would take each other's account.
int RefuseFolder(const StartOptions& options) {
  return Refuse(options, "このゲームは、すでに起動しています。",
                "another one runs in " + options.Data + "; ./run --join NAME plays beside it");
}

// Without it the game would begin anew, and the player's account would be out of reach.
int RefuseFile(const StartOptions& options, const engine::KeptFileError& error) {
  std::string name = std::filesystem::path(error.Path).filename();
  return Refuse(options,
                "ゲームデータを読み込めないため、\nゲームを始められません。\nデータは消えずに残っています。\n\n" + name,
                error.what());
}

// The server has told its reason at the terminal.
int RefuseWorld(const StartOptions& options) {
  // Told like a kept file that failed: with the folder `data` the error's path is data/world.db,
  // and the popup names world.db.
  if (options.Refusal == ServerRefusal::UnreadableWorld) {
    return RefuseFile(options, {options.Data + "/world.db", "cannot be played"});
  }
  const std::string reason = "its server has not started";
  // Refusals other than these two get no window, only the line at the terminal and status 1.
  if (options.Refusal != ServerRefusal::NewerWorld) return TellReason(reason);
  return Refuse(options,
                "新しいバージョンのゲームで遊んだデータです。\nそのバージョンで、続きをお楽しみください。\n"
                "データは消えずに残っています。",
                reason);
}

// The order counts: the folder must exist before it can be opened for the claim, and the claim
// must hold before the installation's settings are prepared in it.
int Play(StartOptions options, int (*play)(const StartOptions&)) {
  try {
    if (std::error_code error = engine::MakeFolder(options.Data)) {
      throw std::runtime_error("the folder " + options.Data + " cannot be made: " + error.message());
    }
    // Lives to the end of the try block, so the folder stays claimed while `play` runs and the app
    // shuts down. An exception releases it before the handler below begins.
    FolderClaim claim(options.Data);
    if (claim.IsRefused()) return RefuseFolder(options);
    // What Join gives replaces an address from --server.
    if (!options.Host.empty()) options.Server = InstallationSettings::Join(options.Data, options.Host);
    InstallationSettings::Prepare(options.Data);
    if (options.Refusal != ServerRefusal::None) return RefuseWorld(options);
    int status = play(options);
    engine::App::Shutdown();
    return status;
  } catch (const engine::KeptFileError& error) {
    // Other exceptions pass on to GameMain, which tells them at the terminal without a window.
    return RefuseFile(options, error);
  }
}

}  // namespace

void StartGame(const StartOptions& options, engine::AppOptions app) {
  app.Graphics = options.IsHeadless ? engine::GraphicsMode::Offscreen : engine::GraphicsMode::Window;
  app.Sound = !options.IsHeadless ? engine::SoundMode::Device
              : options.IsHeard   ? engine::SoundMode::Loopback
                                  : engine::SoundMode::None;
  app.ContentPath = engine::Paths::BuiltContent();
  app.DataPath = options.Data;
  app.Title = "ルミヴェル";
  // Tells a joined game's window from its host's: with the data folder saves/two the title ends in
  // " (two)".
  if (!options.Host.empty() && !options.Data.empty())
    app.Title += " (" + std::filesystem::path(options.Data).filename().string() + ")";
  if (!options.Server.empty()) engine::Config::Set("EndPoint", options.Server);
  engine::App::Start(app);
  // An empty name is the sign that no graphics came up.
  if (engine::Device::GraphicsName().empty()) {
    throw std::runtime_error(options.IsHeadless ? "there is no OpenGL 3.3"
                                                : "no window can be opened; ./run --headless plays off-screen");
  }
  if (!engine::FileExists(app.ContentPath + "/Scenes/" + options.Scene + ".xml")) {
    throw std::runtime_error("there is no scene " + options.Scene);
  }
  bool isForDevelopers = options.Scene.starts_with("Debug") || options.Scene.starts_with("Sample");
  // A slash is refused in every build, even where the file check above has found such a scene.
  // Names that begin with Debug or Sample open in a development build only.
  if (options.Scene.find('/') != std::string::npos || (isForDevelopers && !engine::App::IsDevelopment())) {
    throw std::runtime_error("this build does not open " + options.Scene + "; see ./run --development");
  }
  engine::SwitchScene(options.Scene);
}

int GameMain(int count, char** arguments, int (*play)(const StartOptions&)) {
  engine::TuneMemory();

  std::optional<StartOptions> options = ReadOptions(count, arguments);
  if (!options) {
    std::fprintf(stderr, "The options are wrong; ./run --help shows them.\n");
    return 2;
  }
  try {
    return Play(*options, play);
  } catch (const std::exception& e) {
    return TellReason(e.what());
  }
}
