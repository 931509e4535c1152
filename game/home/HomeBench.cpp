#include <epoxy/gl.h>
#include <malloc.h>

#include <filesystem>

#include "engine/app/Comparison.h"
#include "engine/engine.h"
#include "engine/files/Config.h"
#include "engine/files/Paths.h"
#include "engine/object/Scene.h"
#include "engine/render/RenderTexture.h"
#include "engine/render/Screen.h"
#include "engine/testing/Player.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Image.h"
#include "game/framework/Common.h"
#include "game/framework/window/SceneTransitionManager.h"
#include "game/framework/window/WindowManager.h"
#include "server/GameServer.h"

namespace {

using namespace engine;

// The home screen of a new player, reached as a player reaches it.
class Home {
public:
  // Off-screen the manual clock draws nothing that nobody looks at.
  explicit Home(bool isDrawn = true) {
    std::filesystem::create_directories(_folder);
    _server = std::make_unique<server::GameServer>(
        server::GameServerOptions{.DataPath = _folder, .ContentPath = Paths::BuiltContent()});
    Start(true);
    for (auto& [button, pause] : {std::pair("tap_area", 1), {"同意する", 3}, {"OK", 10}, {"next_button", 6}}) {
      _player.Tap(button);
      _player.Pass(static_cast<float>(pause));
    }
    for (int page = 0; page < 4; page++) {
      _player.Tap("click_wait");
      _player.Pass(4);
    }
    if (isDrawn) {
      App::Shutdown();
      Start(false);
      _player.Tap("tap_area");
    }
    _player.Wait("home_window");
    _player.Pass(2);
  }
  ~Home() {
    App::Shutdown();
    _server.reset();
    std::filesystem::remove_all(_folder);
  }
  Player& Guest() { return _player; }

private:
  void Start(bool hasManualClock) {
    Config::Set("EndPoint", _server->Address());
    App::Start({.Graphics = GraphicsMode::Offscreen,
                .ManualClock = hasManualClock,
                .Seed = 1,
                .ContentPath = Paths::BuiltContent(),
                .DataPath = _folder});
    SwitchScene("Title");
    _player.Wait("tap_area");
  }

  std::string _folder = std::filesystem::temp_directory_path() / ("home-bench-" + std::to_string(getpid()));
  std::unique_ptr<server::GameServer> _server;
  Player _player;
};

void ShowFrame() {
  App::Step();
  glFinish();
}

// What any full-screen window costs: a cleared screen and one picture over all of it.
double PictureTime() {
  App::Start({.Graphics = GraphicsMode::Offscreen, .Seed = 1, .ContentPath = Paths::BuiltContent()});
  Ref<SceneObject> canvas = SceneObject::NewRect("canvas");
  canvas->Add<Canvas>().SetMode(CanvasMode::Overlay);
  Ref<SceneObject> picture = SceneObject::NewRect("picture", canvas->Transform());
  picture->RectTransform()->SetSize({1480, 860});
  auto& image = picture->Add<Image>();
  image.SetSprite(Resources::Load<Sprite>("background/night"));
  std::vector<double> times;
  for (int i = 0; i < 200; i++) {
    image.SetAlpha(i % 2 ? 1 : 0.999f);  // so that it is drawn again
    times.push_back(Seconds(ShowFrame));
  }
  App::Shutdown();
  return Median(times);
}

void Standing(benchmark::State& state) {
  Home home;
  for (auto _ : state) ShowFrame();
}

// Ratio: to a full-screen picture.
void MenuSliding(benchmark::State& state) {
  constexpr int slide = 8;  // frames of it that follow a tap
  double picture = PictureTime();
  Home home;
  std::vector<double> times;
  for (auto _ : state) {
    home.Guest().Tap("_menuToggleButton");
    for (int i = 0; i < slide; i++) times.push_back(Seconds(ShowFrame));
    home.Guest().Pass(1);
    state.SetIterationTime(times.back());
  }
  state.counters["limit_ms"] = picture * 1000;
  state.counters["ratio"] = Median(times) / picture;
}

// Bytes that stay behind after each change to another window and back: at first the latest lines of the log.
void WindowChange(benchmark::State& state) {
  Home home(false);
  auto change = [&](const char* code) {
    Common::Window().Transit(TransitionCode(code));
    home.Guest().Pass(2);
  };
  change("quest");
  change("home");
  size_t before = mallinfo2().uordblks;
  for (auto _ : state) {
    change("quest");
    change("home");
  }
  double grown = static_cast<double>(mallinfo2().uordblks) - static_cast<double>(before);
  state.counters["bytes_left"] = grown / static_cast<double>(state.iterations());
  state.counters["heap_MB"] = static_cast<double>(before) / 1e6;
}

BENCHMARK(Standing)->Unit(benchmark::kMillisecond);
BENCHMARK(MenuSliding)->Unit(benchmark::kMillisecond)->UseManualTime()->Iterations(40);
BENCHMARK(WindowChange)->Unit(benchmark::kMillisecond)->Iterations(3000);

}  // namespace
