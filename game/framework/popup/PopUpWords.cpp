#include "engine/testing/Player.h"
#include "engine/testing/Road.h"
#include "engine/testing/ScreenSearch.h"
#include "game/framework/Common.h"
#include "game/framework/popup/PopUp.h"
#include "game/net/Server.h"

namespace {

std::string OpenPopUps() {
  std::string names;
  for (auto& popUp : engine::FindAll<PopUp>()) {
    if (popUp->SceneObject()->IsActive()) names += engine::detail::PathFor(*popUp->SceneObject()) + " ";
  }
  return names;
}

// Taps it while the server takes its time, then presses the back key and taps beside the popup. Neither may act, since
// nothing can be touched until the answer has come.
void TapImpatiently(engine::Player& player, const std::string& name) {
  constexpr float animation = 0.4f;  // seconds
  constexpr engine::Vec2 beside{1130, 320};
  Common::Server().Pause();
  player.Tap(name);
  player.Pass(animation);  // a question goes with its answer
  std::string before = OpenPopUps();
  player.PressKey("back");
  player.Pass(animation);
  player.Tap(beside);
  player.Pass(animation);
  std::string after = OpenPopUps();
  Common::Server().Resume();
  player.Pass(animation);
  if (after != before) throw engine::PlayerFault("before the answer there was " + before + "and then " + after);
}

const engine::RoadWords popUpWords{{"impatient", TapImpatiently}};

}  // namespace
