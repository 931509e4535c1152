#pragma once
#include "engine/files/TestFolder.h"
#include "engine/testing/Player.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/net/OnlineTest.h"

// At home, logged in and drawn off-screen: for playing one popup against the server and looking at it.
class OnlinePictureTest : public OnlineTest {
protected:
  void SetUp() override {
    _graphics = engine::GraphicsMode::Offscreen;
    OnlineTest::SetUp();
    LogIn();
    EnterHome();
  }

  template <class T>
  engine::Ref<T> OpenPopUp(const std::string& path) {
    engine::Ref<WindowBase> window = Common::Window().CurrentWindow();
    engine::Ref<T> popUp = window->AddCorvaneBehaviour<T>(path, window->Transform());
    Common::PopUp().Custom(popUp).Show();
    player.Pass(0.3f);
    return popUp;
  }

  engine::Player player{engine::ShotFolder()};
};
