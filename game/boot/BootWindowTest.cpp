/*
 * Plays the boot from the title against a test server, once with a service that never gets ready
 * and once with a list of downloads that comes late. Both tests begin at the title, where SetUp
 * waits for the tap area.
 */
#include "game/boot/BootWindow.h"

#include "engine/object/Scene.h"
#include "engine/testing/ExpectedErrors.h"
#include "engine/testing/Player.h"
#include "game/audio/SoundManager.h"
#include "game/data/DelvoConnectionManager.h"
#include "game/net/OnlineTest.h"
#include "tools/road/Downloads.h"

namespace {

class BootWindowTest : public OnlineTest {
protected:
  void SetUp() override {
    OnlineTest::SetUp();
    _server->BeginSituation("beginner");
    InstallDownloads(engine::App::Options().DataPath);
    engine::SwitchScene("Title");
    _player.Wait("tap_area");
  }
  void StartGame() {
    _player.Tap("tap_area");
    _player.Pass(1);
    _player.Tap("同意する");
    _player.Pass(3);
  }

  engine::Player _player;
};

TEST_F(BootWindowTest, ServiceThatNeverGetsReadyLeadsBackToTheTitle) {
  // Takes back the readiness of one service, so the combined stream in StartServices can't fire.
  Common::Sound().SetIsReady(false);
  StartGame();
  // Longer than the 60 seconds that StartServices allows, so its timer has ended the wait.
  _player.Pass(65);
  _player.See("ゲームの準備ができませんでした。");
  _player.Tap("OK");
  _player.Wait("tap_area");
  _player.Tap("tap_area");
  _player.Pass(6);
  _player.See("ここがホーム");
}

TEST_F(BootWindowTest, TheListOfDownloadsMayComeLate) {
  engine::ExpectError("delvo.network");
  _server->Control(R"({"Downloads": {"CutList": ["index.csv"]}})");
  Common::Delvo().SetDelvoSettings(CorvaneServer::DelvoEnvironmentKind::Stg, 1, {});  // as the login will
  _player.Pass(20);                                                                   // then it is asked for seldom
  // The cut ends before the game starts, so the boot begins without a list but can still fetch
  // one.
  _server->Control(R"({"Downloads": {"CutList": []}})");
  StartGame();
  _player.Pass(3);
  _player.See("ここがホーム");
}

}  // namespace
