#include "engine/testing/Player.h"
#include "engine/testing/Road.h"
#include "engine/testing/ScreenSearch.h"
#include "engine/ui/Canvas.h"
#include "game/data/DataManager.h"
#include "game/framework/Common.h"
#include "game/framework/loading/ConnectingUi.h"
#include "game/framework/popup/PopUp.h"
#include "game/framework/window/UiManager.h"
#include "game/net/Server.h"
#include "game/net/records/Response.h"

namespace {

// Of the scene. The game's own messages over it come at any moment and by themselves.
std::string OpenPopUps() {
  std::string names;
  for (auto& popUp : engine::FindAll<PopUp>()) {
    if (popUp->SceneObject()->IsActive() && !popUp->Transform()->IsBelow(*Common::Ui().Transform()))
      names += engine::detail::PathFor(*popUp->SceneObject()) + " ";
  }
  return names;
}

constexpr float Animation = 0.4f;  // seconds

void PressBackAndTapBeside(engine::Player& player) {
  constexpr engine::Vec2 beside{1130, 320};
  player.PressKey("back");
  player.Pass(Animation);
  player.Tap(beside);
  player.Pass(Animation);
}

[[noreturn]] void FailOver(const std::string& before, const std::string& after) {
  throw engine::PlayerFault("before the answer there was " + before + "and then " + after);
}

// Taps it while the server takes its time, then presses the back key and taps beside the popup. Neither may act, since
// nothing can be touched until the answer has come.
void TapImpatiently(engine::Player& player, const std::string& name) {
  Common::Server().Pause();
  player.Tap(name);
  player.Pass(Animation);  // a question goes with its answer
  std::string before = OpenPopUps();
  PressBackAndTapBeside(player);
  std::string after = OpenPopUps();
  Common::Server().Resume();
  player.Pass(Animation);
  if (after != before) FailOver(before, after);
}

// The same at any moment. It judges only what has happened while one call held the screen.
void TapInVain(engine::Player& player) {
  auto isHeld = [] { return Common::Ui().Connecting().Raycaster->Enabled(); };
  if (!isHeld()) return;
  player.Pass(Animation);
  std::string before = OpenPopUps();
  engine::Rec<CorvaneServer::Response> answer = Common::Data().Response.Value();  // its place is not given to another
  if (!isHeld()) return;
  PressBackAndTapBeside(player);
  std::string after = OpenPopUps();
  if (after != before && isHeld() && answer == Common::Data().Response.Value()) FailOver(before, after);
}

const engine::RoadWords popUpWords{{"impatient", TapImpatiently}, {"tap in vain", TapInVain}};

}  // namespace
