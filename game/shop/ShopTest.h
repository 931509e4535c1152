/*
 * Drives the shops through the running game for the tests. SetUp logs a grown-up in against the
 * test server and enters the home; Open, Tap and Back then act as the player would, each followed
 * by Step(30) so that the effects can show before the next check.
 */
#pragma once
#include "engine/files/TestFolder.h"
#include "engine/testing/Player.h"
#include "game/data/UserDataHolder.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/framework/window/MainCanvas.h"
#include "game/net/records/CommonResponse.h"
#include "game/puppet/assets/PuppetTest.h"
#include "game/shop/ShopWindow.h"

// A grown-up at the bare home, with all that the shops need.
class ShopTest : public PuppetTest {
protected:
  void SetUp() override {
    PuppetTest::SetUp();
    _server->Control(R"({"Born": {"Year": 1990, "Month": 4}})");
    Await(Common::Master().IsReadyAsObservable());
    EnterHome();
  }
  // The game ends where it stands.
  void Restart() {
    // The options are read while the old app still runs, because Start needs them after Shutdown.
    engine::AppOptions options = engine::App::Options();
    engine::App::Shutdown();
    // Set between the two runs, so that the new one talks to the same test server.
    engine::Config::Set("EndPoint", _server->Address());
    engine::App::Start(options);
    UseBareHome();
    LogIn();
    Common::Sound().SetUseStreamingAssets(false);
    Await(Common::Setting().IsReadyAsObservable());
    StartPuppets();
    Await(Common::Master().IsReadyAsObservable());
    EnterHome();
  }

  static void Open(const std::string& code) {
    Common::Window().Transit(TransitionCode(code));
    Step(30);
  }
  void Tap(const std::string& name) {
    player.Tap(name);
    Step(30);
  }
  void Back() {
    player.PressKey("back");
    Step(30);
  }
  static ShopWindow& Window() { return *engine::FindFirst<ShopWindow>(); }
  // No popup, no mask, no window over the present one.
  static bool IsFree() {
    return !Common::PopUp().IsOpen() && !Common::Window().IsCovered(*Common::Window().CurrentWindow());
  }

  engine::Player player{engine::ShotFolder()};
};
