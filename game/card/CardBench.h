#pragma once
#include "engine/object/Scene.h"
#include "engine/testing/Player.h"
#include "game/framework/Common.h"
#include "game/framework/window/TransitionCode.h"
#include "game/framework/window/WindowManager.h"
#include "game/net/OnlineBench.h"
#include "tools/road/PlayedGame.h"

// For benchmarks: a player with that many cards and empty decks, at home.
class CardBench : public OnlineBench {
public:
  explicit CardBench(int cardCount) {
    _server->BeginSituation("regular");
    engine::SwitchScene("Title");
    _player.Tap("tap_area");
    _player.Pass(1);
    _player.Tap("同意する");
    _player.Wait("home_window");
    _server->Control(R"({"CardCount":)" + std::to_string(cardCount) + "}");
  }

  // After drawn frames: till then the graphics driver holds on to pictures that are gone.
  static double HeldBytes() {
    for (int i = 0; i < 3; i++) PlayedGame::DrawnFrame();
    return PlayedGame::HeapBytes();
  }

protected:
  void Enter(const std::string& transitionCode, const std::string& sign) {
    Common::Window().Transit(TransitionCode(transitionCode));
    _player.Wait(sign);
    _player.Pass(2);
  }

  engine::Player _player;
};
