#pragma once
#include <gtest/gtest.h>

#include "engine/app/App.h"
#include "engine/files/Config.h"
#include "engine/files/Log.h"
#include "engine/files/Paths.h"
#include "engine/files/TestFolder.h"
#include "engine/object/SceneObject.h"
#include "engine/text/Label.h"
#include "game/boot/LoginManager.h"
#include "game/data/DataManager.h"
#include "game/data/PlayerPrefsManager.h"
#include "game/framework/Common.h"
#include "game/framework/popup/InfoPopUp.h"
#include "game/framework/window/SceneTransitionManager.h"
#include "game/framework/window/WindowBase.h"
#include "game/framework/window/WindowManager.h"
#include "game/home/BareHomeTest.h"
#include "game/net/Server.h"
#include "game/net/records/Login.h"
#include "game/net/records/Response.h"
#include "game/widgets/button/SimpleButton.h"
#include "server/GameServer.h"

// The game without a picture, on a manual clock, with a game server of its own.
class OnlineTest : public testing::Test {
protected:
  void SetUp() override {
    std::string content = engine::Paths::BuiltContent();
    _server = std::make_unique<server::GameServer>(
        server::GameServerOptions{.DataPath = _folder.Path, .ContentPath = content, .IsForDevelopment = true});
    engine::Config::Set("EndPoint", _server->Address());
    engine::App::Start({.Graphics = _graphics,
                        .ManualClock = true,
                        .StartTime = Noon * 1000000,
                        .ContentPath = content,
                        .DataPath = _folder.Path});
    if (_isHomeBare) UseBareHome();
  }
  void TearDown() override {
    engine::App::Shutdown();
    _server.reset();
  }

  static void Step(int frames = 10) {
    for (int i = 0; i < frames; i++) engine::App::Step();
  }
  // As the boot does it.
  void LogIn() {
    ApiCall<CorvaneServer::MobileLoginResponse> login =
        Server::Instance().Post("Login", CorvaneServer::MobileLoginRequest{.uuid = Common::PlayerPrefs().UuId()});
    login.Subscribe(engine::App::Owner(), [](const auto& answer) {
      Common::Data().SessionId = answer->sessionId;
      Common::Login().LoginCompleted();
    });
    Step();
    ASSERT_TRUE(Common::Login().IsReady());
  }
  // As the player of a situation: "regular", "veteran" …
  void LogInAs(const std::string& situation) {
    _server->BeginSituation(situation);
    LogIn();
  }
  void EnterHome(const std::string& transitionCode = "home") {
    Common::SceneTransition().LoadScene(Define::Scene::Home, TransitionCode(transitionCode));
    Settle();
  }
  // Longer than any change of windows or scenes.
  static void Settle() { Step(300); }

  // What the player has to confirm, "" without a message.
  static engine::Ref<InfoPopUp> ShownPopUp() {
    for (auto& popUp : engine::FindAll<InfoPopUp>()) {
      if (popUp->SceneObject()->IsActive()) return popUp;
    }
    return {};
  }
  static std::string Message() {
    auto popUp = ShownPopUp();
    return popUp ? popUp->InfoText->Text() : "";
  }
  static void Confirm() {
    constexpr int Animation = 20;  // in or out, with what follows
    Step(Animation);
    ShownPopUp()->ConfirmButton()->OnPointerClick(nullptr);
    Step(Animation);
  }

  // What goes wrong next; see server/Control.h.
  void Fail(const std::string& faults) { _server->Control(R"({"FaultList":[)" + faults + "]}"); }
  static bool HasLogged(std::string_view text) {
    for (const std::string& line : engine::Log::Lines()) {
      if (line.find(text) != line.npos) return true;
    }
    return false;
  }

  static constexpr int64_t Noon = 1893499200;  // 2030-01-01 12:00 UTC
  engine::GraphicsMode _graphics = engine::GraphicsMode::None;
  bool _isHomeBare = true;  // the real one needs all that the boot starts
  const engine::TestFolder _folder;
  std::unique_ptr<server::GameServer> _server;
};
