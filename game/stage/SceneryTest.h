/*
 * Runs the game offscreen against a server of its own and offers helpers to load a stage, let time
 * pass and compare pictures. SetUp() returns once the downloads can be used, so a test may load a
 * stage at once. Picture() reads the last frame, so a change needs a step before it shows.
 */
#pragma once
#include "engine/files/Config.h"
#include "engine/files/TestFolder.h"
#include "engine/render/Png.h"
#include "engine/render/Screen.h"
#include "engine/render/ScreenState.h"
#include "game/data/DataManager.h"
#include "game/data/DelvoConnectionManager.h"
#include "game/framework/Common.h"
#include "game/framework/FrameworkTest.h"
#include "game/stage/scenery/BackgroundController.h"
#include "server/GameServer.h"

// The game with a picture, and a server that has its downloads. Saved pictures lie in "shots" beside the program.
class SceneryTest : public FrameworkTest {
protected:
  void SetUp() override {
    engine::AppOptions options = Options();
    options.Graphics = engine::GraphicsMode::Offscreen;
    options.DataPath = _data.Path;
    _server = std::make_unique<server::GameServer>(
        server::GameServerOptions{.DataPath = _data.Path + "/server", .ContentPath = options.ContentPath});
    // The server is made first, since its address must be in the config when the game starts.
    engine::Config::Set("EndPoint", _server->Address());
    engine::App::Start(options);
    engine::Log::ClearLines();
    frameworkTrace.clear();
    StepUntil([] { return Common::Delvo().IsReady(); });
  }

  static void StepUntil(const std::function<bool()>& isDone) {
    // Gives up after 1000 steps, so that a condition that never holds fails the test instead of
    // hanging it.
    for (int i = 0; i < 1000 && !isDone(); i++) engine::App::Step();
    EXPECT_TRUE(isDone());
  }
  static void Pass(float seconds) {
    // Rounds up to whole steps: 0.25 seconds take three steps of 0.1.
    for (float gone = 0; gone < seconds; gone += 0.1f) engine::App::Step(0.1f);
  }
  static engine::Ref<BackgroundController> LoadStage(const std::string& name) {
    auto background = Make<BackgroundController>("<BackgroundController/>");
    background->Initialization();
    background->Load(name);
    StepUntil([&] { return !background->IsLoading(); });
    background->Show();
    return background;
  }
  static void SetQuality(GameQualityTable::EffectQualitySetting effects) {
    Common::Data().CurrentQuality.Set(
        std::make_shared<DataManager::GameQualitySetting>(DataManager::GameQualitySetting{effects}));
  }

  // Red, green, blue and alpha, the top row first.
  static std::vector<uint8_t> Picture() { return engine::detail::LastFrame().value().Data; }
  // The share of the pixels that differ visibly.
  static float Difference(const std::vector<uint8_t>& a, const std::vector<uint8_t>& b) {
    // Compares the green byte of each pixel only. Both pictures must have the same size.
    int count = 0;
    for (size_t green = 1; green < a.size(); green += 4) count += std::abs(a[green] - b[green]) > 4;
    // Four bytes make a pixel: with 400 bytes and 25 differing pixels this is 4 * 25 / 400 = 0.25.
    return 4.0f * count / a.size();
  }
  static void Save(const std::string& name) {
    EXPECT_TRUE(engine::Screen::SavePng(engine::ShotFolder() + "/" + name + ".png"));
  }

  // Declared before the server, so that it is destroyed after the server that works in it.
  engine::TestFolder _data;
  std::unique_ptr<server::GameServer> _server;
};
